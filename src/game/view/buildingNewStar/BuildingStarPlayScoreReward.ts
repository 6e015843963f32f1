/*
 * Shows the score of the act just played beside the total, above the list of score gifts. The
 * act's score comes from the reply passed as the argument, while the total is read from the proxy,
 * which took in that reply when it arrived.
 */
import { CmdCode, type net } from '@gen/net';
import { BuildingStarPlayScoreRewardUI } from '@gen/ui/buildingNewStar/BuildingStarPlayScoreRewardUI';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** The score has reached a gift. */
export class BuildingStarPlayScoreReward extends BaseMediator<
  BuildingStarPlayScoreRewardUI,
  net.CmdBuildingStarNewPlayRspMsg
> {
  static readonly NAME = 'BuildingStarPlayScoreReward';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingStarPlayScoreRewardUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BuildingStarNewScoreReward];
  }

  override handleNotification() {
    // A claimed gift changes the state of its row but not the rows themselves, so a refresh is
    // enough.
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    ui.lbAct.text = this.getArgs().score.toLocaleString('en');
    ui.lbTotal.text = BuildingStarNewProxy.re.totalScore.toLocaleString('en');
    ui.list.array = BuildingStarScoreRewardRefMgr.it.getRefs();
  }
}
