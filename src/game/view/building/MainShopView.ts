import { CmdCode } from '@gen/net';
import { MainShopViewUI } from '@gen/ui/building/MainShopViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { playingText } from '@/game/view/buildingNewStar/seasonText';
import { badgePath } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ShopPromoteDialog } from '@/game/view/shop/ShopPromoteDialog';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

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

const fnOf = (way: eGetWayType) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;

/** The city's second street: a building for every great feature, and the spokesman's stand. */
export class MainShopView extends BaseSubMediator<MainShopViewUI> {
  static readonly NAME = 'MainShopView';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.setViewComponent(new MainShopViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid102, () => this.ui.boxArena);
  }

  override listNotificationInterests() {
    const { FuncOpenBc, ShopInfo, ShopPurchaseItem, ShopRefresh, BuildingStarNewMain } = CmdCode;
    return [FuncOpenBc, ShopInfo, ShopPurchaseItem, ShopRefresh, BuildingStarNewMain];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    for (const [name, way] of TENANTS) {
      UIHelper.bindClick(ui[name], event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
      RPMgr.setNode(ui[name], badgePath(fnOf(way)));
    }
    bindView(ui.boxSalesman, ShopPromoteDialog);
    ui.lbDyrName.text = '虚位以待';
    ui.imgTipInvestment.visible = false;
    // Nobody leads to the lottery yet.
    ui.boxBlessLottery.visible = false;
    this.draw();
  }

  /** Whether anybody lives here yet: an empty street is not shown. */
  static get inhabited() {
    return TENANTS.some(([, way]) => GetWayMgr.it.has(way));
  }

  private draw() {
    for (const [name, way] of TENANTS) {
      this.ui[name].visible = GetWayMgr.it.has(way);
      this.ui[name].gray = !OpenMgr.it.checkOpenId(fnOf(way));
    }
    this.ui.viewTheatre.setData();
    this.ui.lblBuildingStarTime.text = playingText();
    this.ui.boxSalesman.visible = !!ShopPromoteDialog.bargain;
  }
}
