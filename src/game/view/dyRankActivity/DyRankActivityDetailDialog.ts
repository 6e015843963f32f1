import { CmdCode, net } from '@gen/net';
import { DyRankActivityDetailDialogUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityDetailDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { KFChallengeRankStageRewardView } from '@/game/view/kfChallengeRank/KFChallengeRankStageRewardView';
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
    return [CmdCode.RankInfo, CmdCode.DyRankActivityTakeReward];
  }

  override handleNotification() {
    this.ui.board.draw();
    this.drawGo();
  }

  override onInitUI() {
    const { ui } = this;
    const race = DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs())!;
    const { info, activityRef, rankType } = race;
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    this.setTitle(info.activityName);
    ui.lbTime.setData(isGoing ? info.endTime : info.awardEndTime, isGoing ? '剩余 {0}' : '领奖 {0}');
    ui.board.show(rankType, { caption: activityRef.title, hint: info.description });
    bindView(ui.btnStage, KFChallengeRankStageRewardView, () => info.activityId);
    RPMgr.setNode(ui.btnStage, dyRankActivityCtrl.getRPPathRankStage(info.activityId));
    ui.btnShop.visible = isGoing;
    ui.btnGo.onClick(event =>
      isGoing ? GetWayMgr.it.pushMediatorOfIdWithoutArgs(activityRef.way, event) : takeReward(info, event),
    );
    this.drawGo();
    bindView(ui.btnReward, DyRankActivityRewardView, () => info.activityId);
    bindView(ui.btnShop, DyRankActivityShopView, () => info.activityId);
  }

  /** The way to the race; once that is over, to the reward. */
  private drawGo() {
    const { btnGo } = this.ui;
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(this.getArgs());
    const reward = DyRankActivityProxy.re.getActivityRankRewardInfo(this.getArgs());
    btnGo.visible = isGoing || reward?.alreadyReceived === false;
    if (!isGoing) Object.assign(btnGo, { skin: 'btn-green', label: Language.p200 });
  }
}
