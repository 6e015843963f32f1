/*
 * The entrance to the theatre and the places around it. The main message is requested in prepare,
 * before the name of the drama and the label of the button are drawn from the proxy. Most nodes
 * simply open their own window, while the theatre, its name and the button share one way in that
 * depends on the season. A timer redraws each second, so the label follows the season.
 */
import { CmdCode } from '@gen/net';
import { BuildingNewStarMainViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarMainViewUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId, eShopId, eSystemType } from '@/data/constants';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { openShop } from '@/game/view/shop/openShop';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarAuditionView } from './BuildingNewStarAuditionView';
import { BuildingNewStarCoffeeTableMainView } from './BuildingNewStarCoffeeTableMainView';
import { BuildingNewStarTheatrePast } from './BuildingNewStarTheatrePast';
import { BuildingNewStarTheatreStageView } from './BuildingNewStarTheatreStageView';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarRankDialog } from './BuildingStarRankDialog';
import { RPStarPath } from './buildingNewStarCtrl';

const { ZI_MING, DIAMONDS } = eCURRENCY_INITIAL_TYPE;

/** The street of the stage: the theatre, the hall of the stars, the pavilion of clothes. */
export class BuildingNewStarMainView extends BaseMediator<BuildingNewStarMainViewUI> {
  static readonly NAME = 'BuildingNewStarMainView';
  static readonly fnId = eOpenRefId.BuildingStar;

  init() {
    this.setViewComponent(new BuildingNewStarMainViewUI());
  }

  /** Without the drama there is nothing to show. */
  override prepare() {
    // The promise is returned and not dropped, so that the caller can wait for the answer before
    // the window is built.
    return BuildingStarNewProxy.re.sendMain();
  }

  /**
   * These messages can change what is shown between two ticks; how they lead to a redraw is left
   * to BaseMediator.
   */
  override listNotificationInterests() {
    const { BuildingStarNewMain, BuildingStarNewLevelUp, ItemBc } = CmdCode;
    return [BuildingStarNewMain, BuildingStarNewLevelUp, ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    showCurrencies(ui, [ZI_MING, DIAMONDS]);
    // Three nodes lead to the same enter, so wherever the player taps the theatre he gets to the
    // same place.
    for (const node of [ui.btnTheatre, ui.viewName, ui.btnGo]) UIHelper.bindClick(node, () => this.enter());
    bindView(ui.btnHall, BuildingNewStarCoffeeTableMainView);
    bindView(ui.btnRank, BuildingStarRankDialog);
    bindView(ui.btnPast, BuildingNewStarTheatrePast);
    UIHelper.bindClick(ui.btnShop, event => openShop(eShopId.BuildingStarShop, event));
    UIHelper.bindClick(ui.btnDream, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.YunXiangGe, undefined, event));
    RPMgr.setNode(ui.btnGo, RPStarPath.drama);
    RPMgr.setNode(ui.imgHall, RPStarPath.status);
    RPMgr.setNode(ui.btnShop, RPStarPath.shop);
    // isAudition and isShow are asked again each second, so the label changes when a phase ends
    // even if no message comes.
    ui.timer.loop(1000, () => this.draw());
  }

  override draw() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    ui.viewName.setData();
    ui.viewTitle.setData();
    // The audition is asked first and wins if both should hold. When neither runs, the third label
    // still invites the player inside.
    ui.btnGo.label = re.isAudition ? '去海选' : re.isShow ? '去看戏' : '进剧场';
  }

  /** Where something is going on. */
  private enter() {
    // Decided at the click and not by the label, which may be up to a second old. Only the
    // audition has a view of its own; during the show and between seasons the way leads to the
    // stage.
    if (BuildingStarNewProxy.re.isAudition) return ViewMgr.it.push(BuildingNewStarAuditionView);
    return ViewMgr.it.push(BuildingNewStarTheatreStageView);
  }
}
