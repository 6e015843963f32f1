/*
 * Lists the levels of fame with their rewards and lets the player claim one or all that are due.
 * onInitUI fills the list once and scrolls near the current level. After a claim, draw sets up the
 * claim-all button again and refreshes the visible rows from the proxy's new state.
 */
import { CmdCode } from '@gen/net';
import { BuildingStarBecomeFamousMainViewUI } from '@gen/ui/buildingNewStar/BuildingStarBecomeFamousMainViewUI';
import { eSystemType } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { drawClaimAll } from '@/game/view/common/claims';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** 成名之路: every 咖位, with what it brings. */
export class BuildingStarBecomeFamousMainView extends BaseMediator<BuildingStarBecomeFamousMainViewUI> {
  static readonly NAME = 'BuildingStarBecomeFamousMainView';

  init() {
    this.setViewComponent(new BuildingStarBecomeFamousMainViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BuildingStarNewLevelReward];
  }

  override draw() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    // A function and not a fixed list, because every reply replaces the main state. At level 3
    // with reward 1 already taken, it gives rows 2 and 3.
    const ready = () => {
      const { popularityLevel, levelRewardRefIds } = re.getBuildingNewStarMainVO()!;
      return ui.list.array.filter(({ refId }) => refId <= popularityLevel && !levelRewardRefIds.includes(refId));
    };
    drawClaimAll(ui.btnClaimAll, ready, ({ refId }) => re.sendBuildingStarLevelRewardReq(refId), ui.list);
    for (const row of ui.list.cells) row.refreshData();
  }

  override onInitUI() {
    const { ui } = this;
    const { popularityLevel } = BuildingStarNewProxy.re.getBuildingNewStarMainVO()!;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.list.array = BuildingStarLevelRefMgr.it.getRefs();
    // Scrolls a little ahead of the player's level, so that earlier rows stay in sight: level 5
    // goes to index 3, and level 1 to 0 instead of -1.
    ui.list.scrollTo(Math.max(popularityLevel - 2, 0));
  }
}
