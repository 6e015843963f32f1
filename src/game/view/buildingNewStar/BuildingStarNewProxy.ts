import { CmdCode, net } from '@gen/net';
import type { BuildingStarScoreRewardRef } from '@gen/refs';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { claimState } from '@/game/view/common/claims';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { judgeScheme, partnerBonus, STARS, starsOf } from './starRules';

const partnerOf = (talentRefId: number) => ({
  talentRefId,
  star: TalentProxy.re.getTalentInfoVO(talentRefId)?.starRef.star ?? 0,
});

/** The star building: the drama that is on, the player's part in it, and his 咖位. */
export class BuildingStarNewProxy extends BaseProxy {
  static readonly NAME = 'BuildingStarNewProxy';
  static get re() {
    return proxy(BuildingStarNewProxy);
  }

  private main?: net.CmdBuildingNewStarMainVO;
  /** The scheme that is being put together; nothing while it is as saved. */
  private draft?: { clothing: readonly number[]; talents: readonly number[] };

  /** A new drama may begin. */
  override dealOClock() {
    return this.main && this.sendMain();
  }

  getBuildingNewStarMainVO() {
    return this.main;
  }

  get drama() {
    return DramaRefMgr.it.getDrama(this.main!.dramaRefId)!;
  }

  get isAudition() {
    return !!this.main && TimerUtils.serverTime < this.main.auditionEndTime;
  }

  get isShow() {
    return !!this.main && !this.isAudition && TimerUtils.serverTime < this.main.showEndTime;
  }

  get totalScore() {
    return this.main?.act.reduce((sum, { score }) => sum + score, 0) ?? 0;
  }

  scoreOf(actRefId: number) {
    return this.main?.act.find(act => act.actRefId === actRefId)?.score ?? 0;
  }

  get hasGift() {
    return this.giftsToTake.length > 0;
  }

  getGiftState({ refId, score }: BuildingStarScoreRewardRef) {
    return claimState(this.totalScore >= score, !!this.main?.scoreRewards.includes(refId));
  }

  /** Those that the score has reached. */
  get giftsToTake() {
    return BuildingStarScoreRewardRefMgr.it
      .getRefs()
      .filter(gift => this.getGiftState(gift) === net.TaskState.Achieved);
  }

  /** All acts have won all of the applause. */
  get isPerfect() {
    return DramaRefMgr.it.getActs(this.drama.refId).every(act => starsOf(act, this.scoreOf(act.refId)) === STARS);
  }

  /** What the player wears on the stage. */
  get costume() {
    return this.hasScheme ? this.main!.scheme.clothingRefId : DressProxy.re.shownLook;
  }

  get hasScheme() {
    return !!this.main?.scheme.clothingRefId.length;
  }

  get savedWorth() {
    return judgeScheme(this.main!.scheme, this.drama);
  }

  /** What the scheme that is being put together consists of. */
  get clothing() {
    return this.draft?.clothing ?? this.main?.scheme.clothingRefId ?? [];
  }

  get talents() {
    return this.draft?.talents ?? this.main?.scheme.partner.map(({ talentRefId }) => talentRefId) ?? [];
  }

  /** The scheme is not what the server knows. */
  get isChanged() {
    const { clothingRefId = [], partner = [] } = this.main?.scheme ?? {};
    const saved = [clothingRefId, partner.map(({ talentRefId }) => talentRefId)];
    return JSON.stringify([this.clothing, this.talents]) !== JSON.stringify(saved);
  }

  /** Somebody has taken the player's role: he is told once. */
  takeNews() {
    const { isExceeded } = this.main!;
    this.main!.isExceeded = false;
    return isExceeded;
  }

  get draftWorth() {
    return this.worthOf(this.clothing, this.talents);
  }

  worthOf(clothingRefId: readonly number[], talents: readonly number[]) {
    const partner = talents.map(partnerOf);
    return judgeScheme({ clothingRefId: [...clothingRefId], partner }, this.drama);
  }

  /** What a partner adds in this drama, in hundredths of a per cent. */
  bonusOf(talentRefId: number) {
    return partnerBonus(partnerOf(talentRefId), this.drama);
  }

  change(draft: Partial<NonNullable<typeof this.draft>>) {
    this.draft = { clothing: this.clothing, talents: this.talents, ...draft };
  }

  forgetDraft() {
    this.draft = undefined;
  }

  sendMain() {
    return NetClient.it.ask(CmdCode.BuildingStarNewMain, {}, reply => this.hold(reply));
  }

  sendSaveScheme() {
    const scheme = { clothingRefId: [...this.clothing], talentRefId: [...this.talents] };
    return NetClient.it.askOnce(CmdCode.BuildingStarNewSaveScheme, scheme, reply => {
      this.forgetDraft();
      this.hold(reply);
    });
  }

  sendPK(playerId: number) {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewPK, { playerId }, reply => this.hold(reply));
  }

  sendRankReward() {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewRankReward, {}, reply => this.hold(reply));
  }

  sendPlay(actRefId: number) {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewPlay, { actRefId }, reply => this.hold(reply));
  }

  sendScoreReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewScoreReward, { refId }, reply => this.hold(reply));
  }

  sendLevelUp() {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewLevelUp, {}, reply => this.hold(reply));
  }

  sendBuildingStarLevelRewardReq(level: number) {
    return NetClient.it.askOnce(CmdCode.BuildingStarNewLevelReward, { level }, reply => this.hold(reply));
  }

  // What these tell is shown at once and not kept.
  askRank = (last: boolean) => NetClient.it.send(CmdCode.BuildingStarNewRank, { last });
  askRivals = () => NetClient.it.send(CmdCode.BuildingStarNewRivals);
  askReports = () => NetClient.it.send(CmdCode.BuildingStarNewReports);
  askScheme = (playerId: number) => NetClient.it.send(CmdCode.BuildingStarNewScheme, { playerId });
  askPast = () => NetClient.it.send(CmdCode.BuildingStarNewPast);

  /** Every answer brings the whole state along. */
  private hold({ main }: { main: net.CmdBuildingNewStarMainVO }) {
    if (main.season !== this.main?.season) this.forgetDraft();
    this.main = main;
  }
}
