import { CmdCode } from '@gen/net';
import { BuildingStarBecomeFamousMainViewUI } from '@gen/ui/buildingNewStar/BuildingStarBecomeFamousMainViewUI';
import { eSystemType } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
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

  override handleNotification() {
    for (const row of this.ui.list.cells) row.refreshData();
  }

  override onInitUI() {
    const { ui } = this;
    const { popularityLevel } = BuildingStarNewProxy.re.getBuildingNewStarMainVO()!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.list.array = BuildingStarLevelRefMgr.it.getRefs();
    ui.list.scrollTo(Math.max(popularityLevel - 2, 0));
  }
}
