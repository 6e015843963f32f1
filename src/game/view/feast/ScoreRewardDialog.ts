/*
 * Shows the player's points and the rewards that they unlock. Changes to the player's info are
 * what it listens for, so that a claim or new points can show. The tips button opens the table of
 * what the deeds are worth.
 */
import { CmdCode } from '@gen/net';
import { ScoreRewardDialogUI } from '@gen/ui/feast/ScoreRewardDialogUI';
import { bindView } from '@/game/view/common/bindView';
import { drawClaims } from '@/game/view/common/claims';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastHelpRewardDialog } from './FeastHelpRewardDialog';
import { FeastProxy } from './FeastProxy';
import { sayingFor } from './feastWords';

/** What the points of the feast bring, step by step. */
export class ScoreRewardDialog extends BaseMediator<ScoreRewardDialogUI> {
  static readonly NAME = 'ScoreRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ScoreRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    bindView(this.ui.btnTips, FeastHelpRewardDialog);
  }

  override draw() {
    const info = FeastProxy.re.info!;
    // Before the first points there is no score, and 0 is shown instead of undefined.
    const { score = 0 } = DynamicActivityProxy.re.getProgress(info.activityId).done;
    this.ui.lbScore.text = sayingFor('score').replace('{count}', `${score}`);
    // The goals go in as a function, so they can be read again after a claim. The table's name
    // must be the same in the reading and in the claim, because a refId is looked up within its
    // table.
    drawClaims(
      this.ui,
      () => getGoals(info, 'feastScoreRef'),
      ({ state }) => state,
      ({ ref }) => FeastProxy.re.sendFeastClaim('feastScoreRef', ref.refId),
    );
  }
}
