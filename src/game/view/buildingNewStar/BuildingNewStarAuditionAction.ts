/*
 * Shows the current drama's poster together with the player's role, his total score and the list
 * of rewards for scores. The proxy's main message has to be there before this opens, because the
 * role is worked out from its rank.
 */
import { CmdCode } from '@gen/net';
import { BuildingNewStarAuditionActionUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionActionUI';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { seasonText } from './seasonText';
import { roleName } from './starRules';

/** The poster of the drama, and the gifts for playing it well. */
export class BuildingNewStarAuditionAction extends BaseMediator<BuildingNewStarAuditionActionUI> {
  static readonly NAME = 'BuildingNewStarAuditionAction';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarAuditionActionUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BuildingStarNewScoreReward];
  }

  /**
   * The array set in onInitUI stays; only its cells are drawn again. Role and score keep the
   * values they had at opening.
   */
  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    const { drama, totalScore } = BuildingStarNewProxy.re;
    ui.imgSet.skin = `ui/buildingStar/set-${drama.set}.png`;
    ui.lbName.text = drama.name;
    ui.lbPoster.text = drama.poster;
    ui.lbTime.text = seasonText();
    // Only the season text is renewed each second, since it is the one text here that moves with
    // time.
    ui.timer.loop(1000, () => {
      ui.lbTime.text = seasonText();
    });
    ui.lbRole.text = roleName(drama, BuildingStarNewProxy.re.getBuildingNewStarMainVO()!.rank);
    ui.lbScore.text = totalScore.toLocaleString('en');
    ui.list.array = BuildingStarScoreRewardRefMgr.it.getRefs();
  }
}
