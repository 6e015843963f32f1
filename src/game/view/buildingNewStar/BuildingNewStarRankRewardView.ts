/*
 * Lists the reward of each role, marks the player's own row and lets him claim once the audition
 * is over. onInitUI fills what stays fixed, while draw sets the hint and button colour from the
 * proxy. A successful claim replaces the proxy's state, so take calls draw again to show it.
 */
import { CmdCode } from '@gen/net';
import { BuildingNewStarRankRewardViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarRankRewardViewUI';
import { Language } from '@/data/Language';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** What each role of the audition brings. */
export class BuildingNewStarRankRewardView extends BaseMediator<BuildingNewStarRankRewardViewUI> {
  static readonly NAME = 'BuildingNewStarRankRewardView';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarRankRewardViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { rank } = BuildingStarNewProxy.re.getBuildingNewStarMainVO()!;
    ui.lbRank.text = rank > 0 ? `${rank}` : Language.p174;
    // Set before the array, so that rows know how to draw themselves. The player's row is the one
    // whose refId equals his rank.
    ui.list.renderHandler = (cell, _, row) => cell.setData(row, row.refId === rank);
    ui.list.array = BuildingStarNewRankRefMgr.it.getRefs();
    ui.btnTake.onClick(event => this.take(event));
  }

  override draw() {
    const { re } = BuildingStarNewProxy;
    const { canTakeRankReward } = re.getBuildingNewStarMainVO()!;
    this.ui.lbHint.text = re.isAudition ? '海选结束后，按角色领赏' : '';
    this.ui.btnTake.skin = canTakeRankReward ? 'btn-green' : 'btn-grey';
  }

  /**
   * The grey button still takes clicks, so every refusal is explained here. The order matters:
   * while the audition runs, its tip comes before those about rank or a reward that can't be
   * taken.
   */
  private async take({ target }: ClickEvent) {
    const { re } = BuildingStarNewProxy;
    if (re.isAudition) return UIHelper.showTips('海选还没结束，奖励在后台烫着呢');
    const { rank, canTakeRankReward } = re.getBuildingNewStarMainVO()!;
    if (rank < 0) return UIHelper.showTips(Language.p174);
    if (!canTakeRankReward) return UIHelper.showTips(Language.x115);
    BeMgr.it.bindCode(target, CmdCode.BuildingStarNewRankReward);
    const { reward } = await re.sendRankReward();
    showReward(reward);
    this.draw();
  }
}
