/*
 * Lists the stages of a race in the order of their claim state, with a button to take all that are
 * ready. Each draw builds the race anew from the activity, fills the list, sets up the button and
 * fits the dialog, and works out the height last.
 */
import { CmdCode } from '@gen/net';
import { StageRewardViewUI } from '@gen/ui/kfChallengeRank/StageRewardViewUI';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { fitDialog } from '@/game/view/common/fitDialog';
import { isReady } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RankStageRewardProxy } from '@/game/view/race/RankStageRewardProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

const BELOW = 34;
const BUTTON = 100;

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
    const { ui } = this;
    const { list, lbMine, btnClaimAll } = ui;
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs());
    if (!info) return this.destroy();
    const race = new RaceVO(info);
    if (race.isOfGuilds) lbMine.text = '全会一起攒，出过力的人人有份';
    else lbMine.text = race.isByGrowth ? '好手和你同级，天天不落' : '不比别人，到了就有';
    list.renderHandler = (cell, _, stage) => cell.setData(stage, race);
    // Stages in the same state keep the order they had, since the sort is stable.
    list.array = race.stages.sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
    // The ready stages are passed as a function, so they are filtered when asked for; the last
    // callback sends the take for the one stage it is given.
    drawClaimAll(
      btnClaimAll,
      () => race.stages.filter(isReady),
      ({ ref }) => RankStageRewardProxy.re.sendTake(info.activityId, ref.refId),
    );
    fitDialog(ui, list);
    // Has to follow the steps above, as it reads the list's height and the button's visibility:
    // 134 are left below the list with the button, 34 without.
    ui.height = list.y + list.height + (btnClaimAll.visible ? BELOW + BUTTON : BELOW);
  }
}
