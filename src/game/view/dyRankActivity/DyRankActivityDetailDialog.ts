/*
 * Shows the ranking of one race, the player's own row, and buttons to the stage rewards, the place
 * rewards and the packages. The activity id in the arguments is the key to it all: the methods
 * look the race up by it in DyRankActivityProxy. onInitUI binds what stays the same, askServer
 * requests the list, and draw fills in the rows and sets the main button. While the race is going
 * that button leads to where the score is made, and afterwards it claims the reward.
 */
import { CmdCode, net } from '@gen/net';
import { DyRankActivityDetailDialogUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityDetailDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { KFChallengeRankStageRewardView } from '@/game/view/kfChallengeRank/KFChallengeRankStageRewardView';
import { ownRow } from '@/game/view/rank/RankBoard';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import { DyRankActivityRewardView } from './DyRankActivityRewardView';
import { DyRankActivityShopView } from './DyRankActivityShopView';
import { takeReward } from './drawRace';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';

/** Who leads a race, and the ways to its rewards and packages. It is opened with the id of the activity. */
export class DyRankActivityDetailDialog extends BaseActivityMediator<DyRankActivityDetailDialogUI, string> {
  static readonly NAME = 'DyRankActivityDetailDialog';
  static readonly fnId = eOpenRefId.dyRankActivity;

  init() {
    this.toDialog();
    this.setViewComponent(new DyRankActivityDetailDialogUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.rankActivity;
  }

  override getActivityId() {
    return this.getArgs();
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.DyRankActivityTakeReward, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { ui } = this;
    // A precondition of the dialog: the id must belong to a race that the proxy still lists.
    const race = DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs())!;
    const { info, activityRef } = race;
    this.setTitle(info.activityName);
    ui.lbTime.show(info);
    ui.boxEmpty.lbEmpty.text = '还没有人上榜';
    ui.boxEmpty.lbEmptyHint.text = info.description;
    ui.list.renderHandler = (cell, _, row) => cell.setData(row, activityRef.title, race.isOfGuilds);
    // The own row is for races between single players, so those of guilds (types 13, 14 and 15)
    // hide it.
    ui.mine.visible = !race.isOfGuilds;
    bindView(ui.btnStage, KFChallengeRankStageRewardView, () => info.activityId);
    RPMgr.setNode(ui.btnStage, dyRankActivityCtrl.getRPPathRankStage(info.activityId));
    RPMgr.setNode(ui.btnGo, dyRankActivityCtrl.getRPPathGift(info.activityId));
    // isGoing is read at the click and not when the handler is bound, so one handler serves both
    // phases and changes over when the race ends.
    ui.btnGo.onClick(event =>
      this.isGoing ? GetWayMgr.it.pushMediatorOfIdWithoutArgs(activityRef.way, event) : takeReward(info, event),
    );
    bindView(ui.btnReward, DyRankActivityRewardView, () => info.activityId);
    bindView(ui.btnShop, DyRankActivityShopView, () => info.activityId);
  }

  override askServer() {
    RankProxy.re.send2203(DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs())!.rankType);
  }

  /** The way to the race; once that is over, to the reward. */
  override draw() {
    const { list, boxEmpty, mine, btnGo, btnShop } = this.ui;
    const { isGoing } = this;
    const { activityRef, rankType } = DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs())!;
    list.array = RankProxy.re.getRanks(rankType);
    boxEmpty.visible = !list.array.length;
    mine.setData(ownRow(rankType), activityRef.title);
    btnShop.visible = isGoing;
    // After the race the button stays only for a reward that is still to be taken. With no reward
    // at all the chain gives undefined, which is not equal to false, so the button is hidden then
    // too.
    btnGo.visible =
      isGoing || DyRankActivityProxy.re.getActivityRankRewardInfo(this.getArgs())?.alreadyReceived === false;
    // The look and the label follow the same isGoing as the click handler, so the button says what
    // it will do.
    Object.assign(
      btnGo,
      isGoing ? { skin: 'btn-yellow', label: activityRef.action } : { skin: 'btn-green', label: Language.p200 },
    );
  }
}
