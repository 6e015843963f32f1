/*
 * Keeps the client's copy of the player's talents and sends the requests that change them. News
 * ends in hold, which builds a fresh TalentInfoVO, stores it by talentRefId and tells FightUtil;
 * partial news goes through change first, which lays it over what is held. A talent got from here
 * is therefore a snapshot: after a change, ask again by id.
 */
import { CmdCode, type net } from '@gen/net';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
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
    // FightUtil reads this very map, so it is cleared and refilled but must not be replaced by
    // another.
    FightUtil.talents = this.talents;
    NetClient.it.on(CmdCode.TalentActiveBc, this, push => {
      // Stored before the notification goes out, so that listeners who ask the proxy find the new
      // state. The other two pushes keep the same order.
      this.hold(push.newTalent);
      this.sendNotification(CmdCode.TalentActiveBc, push);
    });
    NetClient.it.on(CmdCode.TalentOnBattleBc, this, push => {
      this.hold(push.talentInfo);
      this.sendNotification(CmdCode.TalentOnBattleBc, push);
    });
    NetClient.it.on(CmdCode.TalentTrainingUpdateBc, this, push => {
      // This push goes through change, not hold, so the fields that it leaves out keep their
      // values.
      this.change(push);
      this.sendNotification(CmdCode.TalentTrainingUpdateBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.TalentList, reply => this.holdAll(reply));
  }

  /** Nothing for a talent whom the player does not have. */
  getTalentInfoVO(talentRefId: number) {
    return this.talents.get(talentRefId);
  }

  get talentInfoVOs() {
    // A new array each time, which callers may sort or loop over while talents change; the objects
    // in it are the held ones.
    return [...this.talents.values()];
  }

  getTalentRefIds() {
    return [...this.talents.keys()];
  }

  /** Those in the battle line-up, or the others. */
  getTypeTalentInfoVOs1(onBattle: boolean) {
    return this.talentInfoVOs.filter(talent => talent.onBattle === onBattle);
  }

  /** Who can be sent to an event of the shops, each with the chance of success in per cent, the likeliest first. */
  getDispatchScreen(eventRefId: number) {
    const event = BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!;
    // Leaves out those who do not suit the event and those who already have a duty, before the
    // chances are worked out.
    return this.talentInfoVOs
      .filter(({ ref, talentRefId }) => fitsEvent(ref, event) && !dutyOf(talentRefId))
      .map(talent => ({ talentRefId: talent.talentRefId, successRate: successRate(talent, event) }))
      .sort((a, b) => b.successRate - a.successRate);
  }

  isTalentProbability(talent: TalentInfoVO, eventRefId: number) {
    return successRate(talent, BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!);
  }

  sendTalentList() {
    return NetClient.it.ask(CmdCode.TalentList, {}, reply => this.holdAll(reply));
  }

  /** Brings in somebody whose fragments are complete. */
  sendTalentActive(talentRefId: number) {
    // Has no handler for the reply: the newcomer arrives by the TalentActiveBc push, and change
    // would ignore a talent who is not held yet.
    return NetClient.it.askOnce(CmdCode.TalentActive, { talentRefId });
  }

  sendTalentOnBattle(talentRefId: number, onBattle: boolean) {
    return NetClient.it.askOnce(CmdCode.TalentOnBattle, { talentRefId, onBattle }, reply => this.change(reply.talent));
  }

  sendTalentLevelUp(talentRefId: number, targetLevel: number) {
    return NetClient.it.askOnce(CmdCode.TalentLevelUp, { talentRefId, targetLevel }, reply =>
      this.change(reply.talentInfo),
    );
  }

  sendTalentStarUp(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentStarUp, { talentRefId }, reply => this.change(reply.talentInfo));
  }

  sendTalentReset(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentReset, { talentRefId }, reply => this.change(reply.talentInfo));
  }

  sendTalentPotentialUp(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentPotentialUp, { talentRefId }, reply => this.change(reply.talentInfo));
  }

  sendTalentAureoleUp(talentRefId: number, refId: number) {
    return NetClient.it.askOnce(CmdCode.TalentAureoleUp, { talentRefId, refId }, reply =>
      this.change(reply.talentInfo),
    );
  }

  /** `type` is one of `StudyType`. */
  sendTalentStudy(talentRefId: number, type: number) {
    return NetClient.it.askOnce(CmdCode.TalentStudy, { talentRefId, type }, reply =>
      this.change({ talentRefId, studyInfo: reply.studyInfo }),
    );
  }

  sendTalentBookLevelUp(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentBookLevelUp, { talentRefId }, reply => this.change(reply));
  }

  /** Every page that can rise, as far as it can. */
  sendTalentBookLevelUpAll() {
    return NetClient.it.askOnce(CmdCode.TalentBookLevelUpAll, {}, reply => {
      for (const { talentRefId, bookLevel } of reply.pages) this.change({ talentRefId, bookLevel });
    });
  }

  sendTalentProficiencyLevelUp(talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentProficiencyLevelUp, { talentRefId }, reply => this.change(reply));
  }

  sendTalentSkillLevelUp(skillType: net.CmdTalentSkillType, talentRefId: number) {
    return NetClient.it.askOnce(CmdCode.TalentSkillLevelUp, { skillType, talentRefId }, reply => {
      // The reply gives just the new level, and change replaces whole fields. So the list is built
      // again from the other skills plus this one; without the others their levels would be lost.
      // The talent must be held.
      const others = this.getTalentInfoVO(talentRefId)!.skillInfos.filter(skill => skill.skillType !== skillType);
      const skillInfos = [...others, { skillType, level: reply.level }];
      this.change({ talentRefId, skillInfos });
    });
  }

  /** Takes over what a reply says of a talent. */
  private change(changed: { talentRefId: number } & Partial<net.CmdTalentInfo>) {
    const talent = this.talents.get(changed.talentRefId);
    // News of a talent who is not held is dropped, as there is nothing to complete it with. The
    // spread copies own fields and leaves out the getters of the class, which the new object gets
    // back in hold.
    if (talent) this.hold({ ...talent, ...changed });
  }

  private holdAll({ talentInfo }: net.CmdTalentListRspMsg) {
    // Cleared first, so that nobody stays who is missing from the new list.
    this.talents.clear();
    for (const info of talentInfo) this.hold(info);
  }

  private hold(info: net.CmdTalentInfo) {
    // A message or plain object has no getters such as starRef, which is needed just below, so its
    // fields are copied onto a new instance.
    const talent = Object.assign(new TalentInfoVO(), info);
    const { talentRefId, star } = talent;
    // Who is only told the stars knows the first step of them.
    if (talent.starRef.star !== star) {
      // If 3 stars are told but starRefId points to a row with fewer, it is set to the lv of the
      // row found for 3 stars.
      talent.starRefId = TalentStarRefMgr.it.getTalentStarRefById(talentRefId, star)!.lv;
    }
    // Stored before FightUtil is told, so that it does not count with the old values.
    this.talents.set(talentRefId, talent);
    FightUtil.changed();
  }
}
