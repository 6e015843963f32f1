import { CmdCode } from '@gen/net';
import { MainShopViewUI } from '@gen/ui/building/MainShopViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { playingText } from '@/game/view/buildingNewStar/seasonText';
import { streetBadge } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ShopPromoteDialog } from '@/game/view/shop/ShopPromoteDialog';
import { SpokesmanProxy } from '@/game/view/spokesman/SpokesmanProxy';
import type { UIComponent } from '@/qj/engine';
import type { RPBadge } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { BuildingUtil } from './BuildingUtil';

/** Which feature lives in which building. */
const TENANTS = [
  ['boxFamous', eGetWayType.BigFour2],
  ['boxStall', eGetWayType.STALL],
  ['boxGuild', eGetWayType.SHANG_HUI],
  ['boxTemple', eGetWayType.Temple],
  ['boxVehicle', eGetWayType.VEHICLE_GARAGE],
  ['boxSilkWay', eGetWayType.SilkRoad],
  ['boxClothesShow', eGetWayType.FASHION_SHOW],
  ['boxBuy', eGetWayType.SUPER_FACTORY_Production],
  ['boxArena', eGetWayType.arena],
  ['boxInvestment', eGetWayType.investor],
  ['boxBargain', eGetWayType.Bargain],
  ['boxPetCall', eGetWayType.PET_LOTTERY],
  ['boxPetHome', eGetWayType.PetBag],
  ['boxGlobalTalent', eGetWayType.Global_Talent],
  ['boxBanquet', eGetWayType.BuildingStar],
  ['boxTalkHall', eGetWayType.PLAYER_INFO_VIEW],
  ['boxTalentShop', eGetWayType.TalentRecruit],
  ['boxWishTree', eGetWayType.DIAMOND_WISH],
  ['boxClothesShop', eGetWayType.Fu_Zhuan_Dian],
  ['boxSpokesman', eGetWayType.spokesman],
] as const;

/** From the top of the last building to where the street ends. */
const END = 520;

const fnOf = (way: eGetWayType) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;

/** The city's second street: a building for every great feature, and the spokesman's stand. */
export class MainShopView extends BaseSubMediator<MainShopViewUI> {
  static readonly NAME = 'MainShopView';
  static readonly fnId = eOpenRefId.industry;

  /** Where buildings can stand, from the top of the street down. */
  private places: { x: number; y: number }[] = [];

  init() {
    this.setViewComponent(new MainShopViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid102, () => this.ui.boxArena);
  }

  override listNotificationInterests() {
    const {
      FuncOpenBc,
      ShopInfo,
      ShopPurchaseItem,
      ShopRefresh,
      BuildingStarNewMain,
      SpokesmanInfo,
      SpokesmanWorship,
    } = CmdCode;
    const shops = [ShopInfo, ShopPurchaseItem, ShopRefresh];
    return [FuncOpenBc, ...shops, BuildingStarNewMain, SpokesmanInfo, SpokesmanWorship];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    this.places = this.buildings.map(({ x, y }) => ({ x, y }));
    // On the wall, not in the air beside the roof.
    const callback = (badge: RPBadge) => Object.assign(badge, { top: 190, right: -4 });
    for (const [name, way] of TENANTS) {
      UIHelper.bindClick(ui[name], event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
      RPMgr.setNode(ui[name], streetBadge(fnOf(way)), null, { callback });
    }
    bindView(ui.boxSalesman, ShopPromoteDialog);
    ui.imgTipInvestment.visible = false;
    // Nobody leads to the lottery yet.
    ui.boxBlessLottery.visible = false;
    this.draw();
  }

  /** All but the spokesman's stand, which keeps its place, as they follow each other down the street. */
  private get buildings(): UIComponent[] {
    const { ui } = this;
    const all = TENANTS.map(([name]) => ui[name]).filter(box => box !== ui.boxSpokesman);
    return all.sort((a, b) => a.y - b.y || a.x - b.x);
  }

  /** Who has moved in stands side by side, without gaps. */
  private moveTogether() {
    const inhabited = this.buildings.filter(({ visible }) => visible);
    for (const [i, box] of inhabited.entries()) Object.assign(box, this.places[i]);
    this.ui.boxStreet.height = (this.places[inhabited.length - 1]?.y ?? 0) + END;
  }

  private drawSpokesman() {
    const { ui } = this;
    const { current, worshipped } = SpokesmanProxy.re.infoVO;
    ui.lbDyrName.text = current?.nickname ?? '虚位以待';
    ui.lbDyrState.visible = !!current && !worshipped && OpenMgr.it.checkOpenId(eOpenRefId.spokesman);
    ui.lbDyrState.text = Language.zz81;
  }

  private draw() {
    for (const [name, way] of TENANTS) {
      this.ui[name].visible = GetWayMgr.it.has(way);
      this.ui[name].tint = BuildingUtil.tintOf(OpenMgr.it.checkOpenId(fnOf(way)));
    }
    this.moveTogether();
    this.drawSpokesman();
    this.ui.viewTheatre.setData();
    this.ui.lblBuildingStarTime.text = playingText();
    this.ui.boxSalesman.visible = !!ShopPromoteDialog.bargain;
  }
}
