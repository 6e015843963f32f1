import { CmdCode } from '@gen/net';
import { StageRewardViewUI } from '@gen/ui/kfChallengeRank/StageRewardViewUI';
import { claimOrder } from '@/game/view/common/claims';
import { fitDialog } from '@/game/view/common/fitDialog';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What there is for coming so far in a race, wherever it is run. It is opened with the id of the activity. */
export class KFChallengeRankStageRewardView extends BaseMediator<StageRewardViewUI, string> {
  static readonly NAME = 'KFChallengeRankStageRewardView';

  init() {
    this.toDialog();
    this.setViewComponent(new StageRewardViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.RaceInfo];
  }

  override draw() {
    const { list, lbMine } = this.ui;
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs());
    if (!info) return this.destroy();
    const race = new RaceVO(info);
    const { stages } = race;
    lbMine.text = race.isOfGuilds ? '全会一起攒，出过力的人人有份' : '不比别人，到了就有';
    list.renderHandler = (cell, _, stage) => cell.setData(stage, race);
    list.array = [...stages].sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
    fitDialog(this.ui, list);
  }
}
