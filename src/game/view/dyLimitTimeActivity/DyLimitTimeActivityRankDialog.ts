/*
 * Shows the ranking for one kind of progress, with the player's own name, place and score, and for
 * some kinds a box that compares the present value with the best one so far. The caller passes the
 * ranking to ask for and the kind with its extra string. onInitUI sets what is known without the
 * server, askServer requests the list, and the RankInfo notification makes fill draw the rest out
 * of RankProxy. Any other notification only serves to find out whether the dialog must close.
 */
import { CmdCode, type net } from '@gen/net';
import { DyLimitTimeActivityRankDialogUI } from '@gen/ui/dynamicActivity/dyLimitTimeActivity/DyLimitTimeActivityRankDialogUI';
import { DynamicActivityState, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { RankProxy } from '@/game/view/rank/RankProxy';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';
import { type LimitRewardTypeRef, MAKE_MONEY, POWER } from './dyLimitTimeRules';

type Args = [rankType: net.CmdRankType, kind: { typeRef: LimitRewardTypeRef; extInfo: string }];

/** What one has now, and the most that he ever had: only what goes beyond that counts. */
const GROWTH = {
  [POWER]: [Language.p186, Language.p187, Language.p188, () => FightUtil.getTotalTalentPower()],
  [MAKE_MONEY]: [Language.p189, Language.p190, Language.p191, () => BuildingUtil.getBuildingTotalDollarProfit()],
} as Record<number, [now: string, best: string, note: string, value: () => number] | undefined>;

/** Who has come furthest in one kind of progress. */
export class DyLimitTimeActivityRankDialog extends BaseMediator<DyLimitTimeActivityRankDialogUI, Args> {
  static readonly NAME = 'DyLimitTimeActivityRankDialog';
  static readonly fnId = eOpenRefId.limitActivity;

  init() {
    this.toDialog();
    this.setViewComponent(new DyLimitTimeActivityRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.DyLimitRewardActivityInfo];
  }

  override onInitUI() {
    const { list, lbRankHead, lbNameHead, lbScoreHead, boxGrowth } = this.ui;
    const [, { typeRef }] = this.getArgs();
    list.array = [];
    lbRankHead.text = Language.p183;
    lbNameHead.text = Language.p184;
    lbScoreHead.text = typeRef.name;
    // Only POWER (7) and MAKE_MONEY (14) have an entry in GROWTH; for other kinds the box is
    // hidden.
    boxGrowth.visible = !!GROWTH[typeRef.refId];
    // The list takes over the room of the hidden box. The height is added to what is there, so
    // this belongs in the one-time setup and not in fill, where the list would grow with each
    // reply.
    if (!boxGrowth.visible) list.height += boxGrowth.height;
  }

  override askServer() {
    RankProxy.re.send2203(this.getArgs()[0]);
  }

  override handleNotification(notification: Notification) {
    // A reply for another ranking does no harm, because fill reads the rows by the rankType of its
    // own arguments.
    if (notification.getName() === CmdCode.RankInfo) return this.fill();
    const { dynamicActivityVo, activityState } = DyLimitTimeActivityProxy.re;
    // Without an activity both times fall back to 0, so a missing one closes the dialog just as a
    // closed one does.
    const { openTime = 0, closeTime = 0 } = dynamicActivityVo ?? {};
    if (activityState === DynamicActivityState.closed || (!openTime && !closeTime)) this.destroy();
  }

  private fill() {
    const { ui } = this;
    const [rankType, { typeRef, extInfo }] = this.getArgs();
    const mine = RankProxy.re.myRankVO(rankType);
    ui.lbMyName.text = GlobalData.player.nickname;
    // A rank of -1 means no place on the list, and a text stands in for the number.
    ui.lbMyRank.text = mine.getRank() === -1 ? Language.p185 : String(mine.getRank());
    ui.lbMyScore.text = MathUtil.activityBrief(mine.myScore());
    const ranks = RankProxy.re.getRanks(rankType);
    GameUtil.setList(ui.list, ranks);
    for (const head of [ui.lbRankHead, ui.lbNameHead, ui.lbScoreHead]) head.visible = ranks.length > 0;
    ui.boxEmpty.visible = !ranks.length;
    const growth = GROWTH[typeRef.refId];
    if (!growth) return;
    const [now, best, note, value] = growth;
    // value is a function so that the figure is worked out at each fill, not once when the module
    // loads.
    ui.lbNow.text = `${now}:${MathUtil.brief(value())}`;
    ui.lbBest.text = `${best}:${MathUtil.activityBrief(Number(extInfo))}`;
    ui.lbNote.text = `${note}!`;
  }
}
