import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { Stable } from './Stable';
import { VehicleInfoVO } from './VehicleInfoVO';
import { PARTS, turningOf, vehicleAttrs } from './vehicleRules';
import { bestOf } from './workshopRules';

type Changed = Pick<net.CmdVehicleResetRspMsg, 'vehicleInfo'>;

/** The player's vehicles, who drives them, and the gear of their horses. */
export class VehicleProxy extends BaseProxy {
  static readonly NAME = 'VehicleProxy';
  static get re() {
    return proxy(VehicleProxy);
  }

  private readonly vehicles = new Map<number, VehicleInfoVO>();
  readonly stable = new Stable((code, reply) => this.apply(code, reply));
  private shownId = 0;

  override onRegister() {
    FightUtil.addSource(Language.w35, talentRefId => {
      const vehicle = this.getVehicleOf(talentRefId);
      return vehicle
        ? vehicleAttrs(vehicle).calculateSelfRatio().addTo(this.stable.attrsOf(vehicle.uniqueId))
        : new FightAttributionVO();
    });
    NetClient.it.on(CmdCode.VehicleCreateBc, this, push => {
      this.hold(push.vehicleInfo);
      this.sendNotification(CmdCode.VehicleCreateBc, push);
    });
    NetClient.it.on(CmdCode.VehicleEquipmentCreateBc, this, push => {
      this.stable.hang(push.vehicleEquipments);
      this.sendNotification(CmdCode.VehicleEquipmentCreateBc, push);
    });
  }

  override getInitReqFns() {
    return [
      {
        cmdCode: CmdCode.VehicleInfoList,
        fn: ({ vehicleInfo, shownId }: net.CmdVehicleInfoListRspMsg) => {
          this.vehicles.clear();
          this.hold(vehicleInfo);
          this.shownId = shownId;
          FightUtil.changed();
        },
      },
      {
        cmdCode: CmdCode.VehicleEquipmentList,
        fn: ({ vehicleEquipments }: net.CmdVehicleEquipmentListRspMsg) => {
          this.stable.clear();
          this.stable.hang(vehicleEquipments);
          FightUtil.changed();
        },
      },
    ];
  }

  override clear() {
    this.vehicles.clear();
    this.stable.clear();
    this.shownId = 0;
  }

  private hold(vehicles: readonly net.CmdVehicleInfoVO[]) {
    for (const vehicle of vehicles) this.vehicles.set(vehicle.uniqueId, Object.assign(new VehicleInfoVO(), vehicle));
  }

  private remove(uniqueIds: readonly number[]) {
    for (const id of uniqueIds) {
      this.vehicles.delete(id);
      for (const piece of this.stable.wornBy(id)) piece.vehicleUniqueId = 0;
      if (this.shownId === id) this.shownId = 0;
    }
  }

  /** What a change means for those who drive. */
  private apply<Reply>(code: number, reply: Reply) {
    for (const talent of TalentProxy.re.talentInfoVOs)
      talent.carUniqueId = this.getVehicleOf(talent.talentRefId)?.uniqueId ?? 0;
    FightUtil.changed();
    this.sendNotification(code, reply);
    return reply;
  }

  private replace<Reply extends Changed>(code: number, reply: Reply) {
    this.hold([reply.vehicleInfo]);
    return this.apply(code, reply);
  }

  get all() {
    return [...this.vehicles.values()];
  }

  getVehicle(uniqueId: number) {
    return this.vehicles.get(uniqueId);
  }

  getVehicleOf(talentRefId: number) {
    return talentRefId > 0 ? this.all.find(vehicle => vehicle.talentRefId === talentRefId) : undefined;
  }

  /** The one in which the player goes out; nothing while he goes on foot. */
  get shown() {
    return this.vehicles.get(this.shownId) ?? bestOf(this.all);
  }

  async sendLevelUp(uniqueId: number, targetLevel: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleLevelUp, { uniqueId, targetLevel });
    this.vehicles.get(uniqueId)!.level = reply.level;
    return this.apply(CmdCode.VehicleLevelUp, reply);
  }

  async sendPutOn(uniqueId: number, talentRefId: number) {
    return this.sendDriver({ uniqueId, talentRefId, operatorType: true });
  }

  async sendTakeOff(uniqueId: number) {
    const { talentRefId } = this.vehicles.get(uniqueId)!;
    return this.sendDriver({ uniqueId, talentRefId, operatorType: false });
  }

  private async sendDriver(req: net.CmdVehiclePutOnOrTakeOffReqMsg) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehiclePutOnOrTakeOff, req);
    const { uniqueId, talentRefId, operatorType } = reply;
    const before = this.getVehicleOf(talentRefId);
    if (before) before.talentRefId = 0;
    this.vehicles.get(uniqueId)!.talentRefId = operatorType ? talentRefId : 0;
    return this.apply(CmdCode.VehiclePutOnOrTakeOff, reply);
  }

  async sendSale(uniqueIds: number[]) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleSale, { uniqueId: uniqueIds });
    this.remove(reply.uniqueId);
    return this.apply(CmdCode.VehicleSale, reply);
  }

  async sendCompose(composeRefId: number, count = 1) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleCompose, { composeRefId, count });
    return this.built(CmdCode.VehicleCompose, reply);
  }

  async sendQuickCompose(composeRefIds: number[]) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleQuickCompose, { composeRefId: composeRefIds });
    return this.built(CmdCode.VehicleQuickCompose, reply);
  }

  private built(code: number, reply: net.CmdVehicleComposeRspMsg) {
    this.remove(reply.costUniqueIds);
    this.hold(reply.vehicleInfo);
    return this.apply(code, reply);
  }

  async sendReset(uniqueId: number) {
    return this.replace(CmdCode.VehicleReset, await NetClient.it.sendOnce(CmdCode.VehicleReset, { uniqueId }));
  }

  /** `order` is the least quality that it shall have. */
  async sendTurning(uniqueId: number, partRefId: number, order?: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleTurning, { uniqueId, partRefId, order });
    const vehicle = this.vehicles.get(uniqueId)!;
    const others = PARTS.filter(part => part !== reply.partRefId).flatMap(part => turningOf(vehicle, part) ?? []);
    vehicle.turnings = [...others, reply.turning];
    return this.apply(CmdCode.VehicleTurning, reply);
  }

  async sendRefine(uniqueId: number, times: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleRefinementRandom, { uniqueId, times });
    return this.replace(CmdCode.VehicleRefinementRandom, reply);
  }

  /** False drops what was rolled. */
  async sendRefineConfirm(uniqueId: number, isKept: boolean) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleRefinementConfirm, { uniqueId, isKept });
    return this.replace(CmdCode.VehicleRefinementConfirm, reply);
  }

  async sendRefineLock(uniqueId: number, attr: number, isLocked: boolean) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleRefinementLock, { uniqueId, attr, isLocked });
    return this.replace(CmdCode.VehicleRefinementLock, reply);
  }

  async sendPaint(uniqueId: number, paint: number) {
    return this.replace(CmdCode.VehiclePaint, await NetClient.it.sendOnce(CmdCode.VehiclePaint, { uniqueId, paint }));
  }

  async sendEngrave(uniqueId: number, part: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleEngrave, { uniqueId, part });
    return this.replace(CmdCode.VehicleEngrave, reply);
  }

  /** 0 leaves it to the best. */
  async sendShow(uniqueId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleShow, { uniqueId });
    this.shownId = reply.uniqueId;
    return this.apply(CmdCode.VehicleShow, reply);
  }
}
