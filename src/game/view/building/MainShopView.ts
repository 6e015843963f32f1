import { CmdCode } from '@gen/net';
import { MainShopViewUI } from '@gen/ui/building/MainShopViewUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ShopPromoteDialog } from '@/game/view/shop/ShopPromoteDialog';
import type { Box, ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** The city's second street: a building for every great feature, and the spokesman's stand. */
export class MainShopView extends BaseSubMediator<MainShopViewUI> {
  static readonly NAME = 'MainShopView';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.setViewComponent(new MainShopViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc, CmdCode.ShopInfo, CmdCode.ShopPurchaseItem, CmdCode.ShopRefresh];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    for (const { box, way, fnId } of this.entries) {
      UIHelper.bindClick(box, event => this.visit(way, fnId, event));
      RPMgr.setNode(box, RPPathMgr.prePath(fnId));
    }
    bindView(ui.boxSalesman, ShopPromoteDialog);
    ui.lbDyrName.text = '虚位以待';
    ui.imgTipInvestment.visible = false;
    this.draw();
  }

  /** Who lives where; what has no jump of its own is known by its function. */
  private get entries(): { box: Box; way: eGetWayType | 0; fnId: number }[] {
    const { ui } = this;
    const jumps: [Box, eGetWayType][] = [
      [ui.boxFamous, eGetWayType.BigFour2],
      [ui.boxStall, eGetWayType.STALL],
      [ui.boxGuild, eGetWayType.SHANG_HUI],
      [ui.boxTemple, eGetWayType.Temple],
      [ui.boxVehicle, eGetWayType.VEHICLE_GARAGE],
      [ui.boxSilkWay, eGetWayType.SilkRoad],
      [ui.boxClothesShow, eGetWayType.FASHION_SHOW],
      [ui.boxBuy, eGetWayType.SUPER_FACTORY_Production],
      [ui.boxArena, eGetWayType.arena],
      [ui.boxInvestment, eGetWayType.investor],
      [ui.boxBargain, eGetWayType.Bargain],
      [ui.boxPetCall, eGetWayType.PET_LOTTERY],
      [ui.boxPetHome, eGetWayType.PetBag],
      [ui.boxGlobalTalent, eGetWayType.Global_Talent],
      [ui.boxBanquet, eGetWayType.BuildingStar],
      [ui.boxTalkHall, eGetWayType.PLAYER_INFO_VIEW],
      [ui.boxTalentShop, eGetWayType.TalentRecruit],
      [ui.boxWishTree, eGetWayType.DIAMOND_WISH],
      [ui.boxClothesShop, eGetWayType.Fu_Zhuan_Dian],
      [ui.boxSpokesman, eGetWayType.spokesman],
    ];
    const fnOf = (way: eGetWayType) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
    return [
      ...jumps.map(([box, way]) => ({ box, way, fnId: fnOf(way) })),
      { box: ui.boxBlessLottery, way: 0, fnId: eOpenRefId.blessLottery },
    ];
  }

  private draw() {
    for (const { box, way, fnId } of this.entries) {
      box.gray = !OpenMgr.it.checkOpenId(fnId) || !way || !GetWayMgr.it.has(way);
    }
    this.ui.boxSalesman.visible = !!ShopPromoteDialog.bargain;
  }

  private visit(way: eGetWayType | 0, fnId: number, event: ClickEvent) {
    if (way) GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
    else if (OpenMgr.it.checkTipsOpen(fnId, event)) UIHelper.showTips(Language.p4);
  }
}
