import { CmdCode, type net } from '@gen/net';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { fitsEvent, successRate } from './successRate';
import { TalentInfoVO } from './TalentInfoVO';

/** The people in the player's service. */
export class TalentProxy extends BaseProxy {
  static readonly NAME = 'TalentProxy';
  static get re() {
    return proxy(TalentProxy);
  }

  private readonly talents = new Map<number, TalentInfoVO>();

  override onRegister() {
    NetClient.it.on(CmdCode.TalentActiveBc, this, push => {
      this.hold(push.newTalent);
      this.sendNotification(CmdCode.TalentActiveBc, push);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.TalentList, fn: (reply: net.CmdTalentListRspMsg) => this.holdAll(reply) };
  }

  override clear() {
    this.talents.clear();
  }

  /** Nothing for a talent whom the player does not have. */
  getTalentInfoVO(talentRefId: number) {
    return this.talents.get(talentRefId);
  }

  get talentInfoVOs() {
    return [...this.talents.values()];
  }

  getTalentRefIds() {
    return [...this.talents.keys()];
  }

  /** Those in the battle line-up, or the others. */
  getTypeTalentInfoVOs1(onBattle: boolean) {
    return this.talentInfoVOs.filter(talent => talent.onBattle === onBattle);
  }

  /** Who can be sent to an event of the shops, each with the chance of success in per cent. */
  getDispatchScreen(eventRefId: number) {
    const event = BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!;
    return this.talentInfoVOs
      .filter(({ ref }) => fitsEvent(ref, event))
      .map(talent => ({ talentRefId: talent.talentRefId, successRate: successRate(talent, event) }));
  }

  isTalentProbability(talent: TalentInfoVO, eventRefId: number) {
    return successRate(talent, BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!);
  }

  async sendTalentList() {
    const reply = await NetClient.it.send(CmdCode.TalentList);
    this.holdAll(reply);
    this.sendNotification(CmdCode.TalentList, reply);
    return reply;
  }

  private holdAll({ talentInfo }: net.CmdTalentListRspMsg) {
    this.talents.clear();
    for (const info of talentInfo) this.hold(info);
  }

  private hold(info: net.CmdTalentInfo) {
    this.talents.set(info.talentRefId, Object.assign(new TalentInfoVO(), info));
  }
}
