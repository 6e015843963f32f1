import { CmdCode } from '@gen/net';
import { DreamMainNewViewUI } from '@gen/ui/dream/DreamMainNewViewUI';
import { eOpenRefId, eShopId, eSystemType } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { BuildingStarNewProxy } from '@/game/view/buildingNewStar/BuildingStarNewProxy';
import { styleNames } from '@/game/view/buildingNewStar/seasonText';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { ClothesCounter } from '@/game/view/dressShop/ClothesCounter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { showRestock } from './showRestock';

/** The dream pavilion beside the theatre: who acts sees here what the drama asks for, too. */
export class DreamMainNewView extends BaseMediator<DreamMainNewViewUI> {
  static readonly NAME = 'DreamMainNewView';
  static readonly fnId = eOpenRefId.colouredGlaze;

  private counter!: ClothesCounter;

  init() {
    this.setViewComponent(new DreamMainNewViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  override handleNotification() {
    this.counter.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.colouredGlaze;
    showCurrencies(ui, ShopRefMgr.it.getShopRefById(eShopId.ColouredGlaze)!.consumeResources);
    ui.boxWanted.visible = !!re.getBuildingNewStarMainVO();
    if (ui.boxWanted.visible) ui.lbWanted.text = `《${re.drama.name}》爱看：${styleNames()}`;
    showRestock(ui.lbTime);
    this.counter = new ClothesCounter(ui, eShopId.ColouredGlaze);
  }
}
