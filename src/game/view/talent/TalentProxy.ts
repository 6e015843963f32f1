import { CmdCode, type net } from '@gen/net';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { FightUtil } from '../fight/FightUtil';
import { fitsEvent, successRate } from './successRate';
import { TalentInfoVO } from './TalentInfoVO';
import { dutyOf } from './talentDuty';

/** The people in the player's service. */
export class TalentProxy extends BaseProxy {
  static readonly NAME = 'TalentProxy';
  static get re() {
    return proxy(TalentProxy);
  }

  private readonly talents = new Map<number, TalentInfoVO>();

  override onRegister() {
    FightUtil.talents = this.talents;
    NetClient.it.on(CmdCode.TalentActiveBc, this, push => {
      this.hold(push.newTalent);
      this.sendNotification(CmdCode.TalentActiveBc, push);
    });
    NetClient.it.on(CmdCode.TalentOnBattleBc, this, push => {
      this.hold(push.talentInfo);
      this.sendNotification(CmdCode.TalentOnBattleBc, push);
    });
    NetClient.it.on(CmdCode.TalentTrainingUpdateBc, this, push => {
      this.change(push.talentRefId, { trainingInfo: push.trainingInfo, spent: push.spent });
      this.sendNotification(CmdCode.TalentTrainingUpdateBc, push);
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
      .filter(({ ref, talentRefId }) => fitsEvent(ref, event) && !dutyOf(talentRefId))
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

  /** Brings in somebody whose fragments are complete. */
  sendTalentActive(talentRefId: number) {
    return NetClient.it.sendAndNotify(CmdCode.TalentActive, { talentRefId });
  }

  async sendTalentOnBattle(talentRefId: number, onBattle: boolean) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentOnBattle, { talentRefId, onBattle });
    return this.apply(CmdCode.TalentOnBattle, reply, reply.talent);
  }

  async sendTalentLevelUp(talentRefId: number, targetLevel: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentLevelUp, { talentRefId, targetLevel });
    return this.apply(CmdCode.TalentLevelUp, reply, reply.talentInfo);
  }

  async sendTalentStarUp(talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentStarUp, { talentRefId });
    return this.apply(CmdCode.TalentStarUp, reply, reply.talentInfo);
  }

  async sendTalentReset(talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentReset, { talentRefId });
    return this.apply(CmdCode.TalentReset, reply, reply.talentInfo);
  }

  async sendTalentPotentialUp(talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentPotentialUp, { talentRefId });
    return this.apply(CmdCode.TalentPotentialUp, reply, reply.talentInfo);
  }

  async sendTalentAureoleUp(talentRefId: number, refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentAureoleUp, { talentRefId, refId });
    return this.apply(CmdCode.TalentAureoleUp, reply, reply.talentInfo);
  }

  /** `type` is one of `StudyType`. */
  async sendTalentStudy(talentRefId: number, type: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentStudy, { talentRefId, type });
    return this.apply(CmdCode.TalentStudy, reply, { talentRefId, studyInfo: reply.studyInfo });
  }

  async sendTalentBookLevelUp(talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentBookLevelUp, { talentRefId });
    return this.apply(CmdCode.TalentBookLevelUp, reply, reply);
  }

  /** Every page that can rise, as far as it can. */
  async sendTalentBookLevelUpAll() {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentBookLevelUpAll);
    for (const { talentRefId, bookLevel } of reply.pages) this.change(talentRefId, { bookLevel });
    this.sendNotification(CmdCode.TalentBookLevelUpAll, reply);
    return reply;
  }

  async sendTalentProficiencyLevelUp(talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentProficiencyLevelUp, { talentRefId });
    return this.apply(CmdCode.TalentProficiencyLevelUp, reply, reply);
  }

  async sendTalentSkillLevelUp(skillType: net.CmdTalentSkillType, talentRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TalentSkillLevelUp, { skillType, talentRefId });
    const others = this.getTalentInfoVO(talentRefId)!.skillInfos.filter(skill => skill.skillType !== skillType);
    const skillInfos = [...others, { skillType, level: reply.level }];
    return this.apply(CmdCode.TalentSkillLevelUp, reply, { talentRefId, skillInfos });
  }

  /** Takes over what a reply says of a talent, and tells everybody. */
  private apply<Reply>(code: CmdCode, reply: Reply, changed: { talentRefId: number } & Partial<net.CmdTalentInfo>) {
    const { talentRefId, ...fields } = changed;
    this.change(talentRefId, fields);
    this.sendNotification(code, reply);
    return reply;
  }

  private change(talentRefId: number, fields: Partial<net.CmdTalentInfo>) {
    const talent = this.talents.get(talentRefId);
    if (talent) this.hold({ ...talent, ...fields });
  }

  private holdAll({ talentInfo }: net.CmdTalentListRspMsg) {
    this.talents.clear();
    for (const info of talentInfo) this.hold(info);
  }

  private hold(info: net.CmdTalentInfo) {
    this.talents.set(info.talentRefId, Object.assign(new TalentInfoVO(), info));
    FightUtil.changed();
  }
}
