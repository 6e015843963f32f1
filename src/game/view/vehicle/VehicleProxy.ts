/*
 * Holds the player's vehicles by unique id and is the place where replies and pushes from the
 * server change them. Each request updates the map from the reply, not from what was asked, and
 * then calls apply, which carries the new drivers over to the talents and reports a change of
 * fighting strength. The driver is stored on the vehicle as talentRefId; the talent's carUniqueId
 * is only derived from it. Horse gear lives in the stable, which is given the same apply to call.
 */
import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { Stable } from './Stable';
import { VehicleInfoVO } from './VehicleInfoVO';
import { PARTS, turningOf, vehicleAttrs } from './vehicleRules';
import { bestOf } from './workshopRules';

/** The player's vehicles, who drives them, and the gear of their horses. */
export class VehicleProxy extends BaseProxy {
  static readonly NAME = 'VehicleProxy';
  static get re() {
    return proxy(VehicleProxy);
  }

  private readonly vehicles = new Map<number, VehicleInfoVO>();
  readonly stable = new Stable(() => this.apply());
  /** The one that the player has chosen to go out in; 0 leaves it to the best. */
  chosenId = 0;

  override onRegister() {
    // Strength is worked out per talent: the attributes of his vehicle, with its ratios
    // calculated, plus those of the gear worn by it. A talent on foot adds an empty set.
    FightUtil.addSource(Language.w35, talentRefId => {
      const vehicle = this.getVehicleOf(talentRefId);
      return vehicle
        ? vehicleAttrs(vehicle).calculateSelfRatio().addTo(this.stable.attrsOf(vehicle.uniqueId))
        : new FightAttributionVO();
    });
    NetClient.it.on(CmdCode.VehicleCreateBc, this, push => {
      // The vehicles are stored before the notification goes out, so listeners that read the proxy
      // find them.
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
      new InitReqFn(CmdCode.VehicleInfoList, ({ vehicleInfo, shownId }) => {
        // The list replaces what was held; without clearing, vehicles that are gone would stay
        // after a second request.
        this.vehicles.clear();
        this.hold(vehicleInfo);
        this.chosenId = shownId;
        FightUtil.changed();
      }),
      new InitReqFn(CmdCode.VehicleEquipmentList, ({ vehicleEquipments }) => {
        this.stable.clear();
        this.stable.hang(vehicleEquipments);
        FightUtil.changed();
      }),
    ];
  }

  private hold(vehicles: readonly net.CmdVehicleInfoVO[]) {
    // The plain message is copied into a VehicleInfoVO so that it gains the ref getter. A known id
    // gets a new object, so references taken earlier go stale; look vehicles up by id after a
    // reply.
    for (const vehicle of vehicles) this.vehicles.set(vehicle.uniqueId, Object.assign(new VehicleInfoVO(), vehicle));
  }

  /**
   * Also frees the gear that the vehicles wore and forgets the player's choice if it was among
   * them. It doesn't call apply, so callers must do that afterwards.
   */
  private remove(uniqueIds: readonly number[]) {
    for (const id of uniqueIds) {
      this.vehicles.delete(id);
      for (const piece of this.stable.wornBy(id)) piece.vehicleUniqueId = 0;
      if (this.chosenId === id) this.chosenId = 0;
    }
  }

  /** What a change means for those who drive. */
  private apply() {
    // Every talent is gone through, since one change can affect two of them: the new driver and
    // the one who lost the vehicle. Without a vehicle the value is 0.
    for (const talent of TalentProxy.re.talentInfoVOs)
      talent.carUniqueId = this.getVehicleOf(talent.talentRefId)?.uniqueId ?? 0;
    FightUtil.changed();
  }

  private replace({ vehicleInfo }: { vehicleInfo: net.CmdVehicleInfoVO }) {
    this.hold([vehicleInfo]);
    this.apply();
  }

  get all() {
    return [...this.vehicles.values()];
  }

  getVehicle(uniqueId: number) {
    return this.vehicles.get(uniqueId);
  }

  getVehicleOf(talentRefId: number) {
    // The guard matters because free vehicles carry talentRefId 0: a search for 0 would otherwise
    // return the first one that nobody drives.
    return talentRefId > 0 ? this.all.find(vehicle => vehicle.talentRefId === talentRefId) : undefined;
  }

  /** The one in which the player goes out; nothing while he goes on foot. */
  get shown() {
    // A choice of 0, or an id no longer held, finds nothing in the map and falls through to the
    // best.
    return this.vehicles.get(this.chosenId) ?? bestOf(this.all);
  }

  sendLevelUp(uniqueId: number, targetLevel: number) {
    return NetClient.it.askOnce(CmdCode.VehicleLevelUp, { uniqueId, targetLevel }, reply => {
      this.vehicles.get(uniqueId)!.level = reply.level;
      this.apply();
    });
  }

  async sendPutOn(uniqueId: number, talentRefId: number) {
    return this.sendDriver({ uniqueId, talentRefId, operatorType: true });
  }

  async sendTakeOff(uniqueId: number) {
    // The request needs the driver, who is read from the vehicle as it stands now.
    const { talentRefId } = this.vehicles.get(uniqueId)!;
    return this.sendDriver({ uniqueId, talentRefId, operatorType: false });
  }

  private sendDriver(req: net.CmdVehiclePutOnOrTakeOffReqMsg) {
    return NetClient.it.askOnce(CmdCode.VehiclePutOnOrTakeOff, req, ({ uniqueId, talentRefId, operatorType }) => {
      // The talent's old vehicle is freed before the new one is assigned, so he never has two. If
      // talent 7 moves from vehicle 1 to vehicle 2, vehicle 1 gets 0 and vehicle 2 gets 7,
      // overwriting any former driver.
      const before = this.getVehicleOf(talentRefId);
      if (before) before.talentRefId = 0;
      this.vehicles.get(uniqueId)!.talentRefId = operatorType ? talentRefId : 0;
      this.apply();
    });
  }

  sendSale(uniqueIds: number[]) {
    return NetClient.it.askOnce(CmdCode.VehicleSale, { uniqueId: uniqueIds }, reply => {
      this.remove(reply.uniqueId);
      this.apply();
    });
  }

  sendCompose(composeRefId: number, count = 1) {
    return NetClient.it.askOnce(CmdCode.VehicleCompose, { composeRefId, count }, reply => this.built(reply));
  }

  sendQuickCompose(composeRefIds: number[]) {
    return NetClient.it.askOnce(CmdCode.VehicleQuickCompose, { composeRefId: composeRefIds }, reply =>
      this.built(reply),
    );
  }

  private built(reply: net.CmdVehicleComposeRspMsg) {
    // What the building used up goes first, then the new vehicles come in, and apply runs once for
    // both.
    this.remove(reply.costUniqueIds);
    this.hold(reply.vehicleInfo);
    this.apply();
  }

  sendReset(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.VehicleReset, { uniqueId }, reply => this.replace(reply));
  }

  /** `order` is the least quality that it shall have. */
  sendTurning(uniqueId: number, partRefId: number, order?: number) {
    return NetClient.it.askOnce(CmdCode.VehicleTurning, { uniqueId, partRefId, order }, reply => {
      const vehicle = this.vehicles.get(uniqueId)!;
      // Keeps one turning per part. Parts never refitted give an empty array and vanish in
      // flatMap: with turnings for 1, 2 and 4 and a reply for 2, those of 1 and 4 stay and the new
      // one is appended.
      const others = PARTS.filter(part => part !== reply.partRefId).flatMap(part => turningOf(vehicle, part) ?? []);
      vehicle.turnings = [...others, reply.turning];
      this.apply();
    });
  }

  sendRefine(uniqueId: number, times: number) {
    return NetClient.it.askOnce(CmdCode.VehicleRefinementRandom, { uniqueId, times }, reply => this.replace(reply));
  }

  /** False drops what was rolled. */
  sendRefineConfirm(uniqueId: number, isKept: boolean) {
    return NetClient.it.askOnce(CmdCode.VehicleRefinementConfirm, { uniqueId, isKept }, reply => this.replace(reply));
  }

  sendRefineLock(uniqueId: number, attr: number, isLocked: boolean) {
    return NetClient.it.askOnce(CmdCode.VehicleRefinementLock, { uniqueId, attr, isLocked }, reply =>
      this.replace(reply),
    );
  }

  sendPaint(uniqueId: number, paint: number) {
    return NetClient.it.askOnce(CmdCode.VehiclePaint, { uniqueId, paint }, reply => this.replace(reply));
  }

  sendEngrave(uniqueId: number, part: number) {
    return NetClient.it.askOnce(CmdCode.VehicleEngrave, { uniqueId, part }, reply => this.replace(reply));
  }

  /** 0 leaves it to the best. */
  sendShow(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.VehicleShow, { uniqueId }, reply => {
      this.chosenId = reply.uniqueId;
      this.apply();
    });
  }
}
