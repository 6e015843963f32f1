/*
 * Opens the coloured glaze shop as a screen of its own and adds what the current drama wants. The
 * selling is left to `ClothesShop`; this class supplies the shop's id, the title, the help button
 * and the time of the next restock.
 */
import { DreamMainNewViewUI } from '@gen/ui/dream/DreamMainNewViewUI';
import { eOpenRefId, eShopId, eSystemType } from '@/data/constants';
import { BuildingStarNewProxy } from '@/game/view/buildingNewStar/BuildingStarNewProxy';
import { styleNames } from '@/game/view/buildingNewStar/seasonText';
import { colouredGlazeCtrl } from '@/game/view/colouredGlaze/colouredGlazeCtrl';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { ClothesShop } from '@/game/view/dressShop/ClothesShop';
import { showRestock } from './showRestock';

/** The dream pavilion beside the theatre: who acts sees here what the drama asks for, too. */
export class DreamMainNewView extends ClothesShop<DreamMainNewViewUI> {
  static readonly NAME = 'DreamMainNewView';
  static readonly fnId = eOpenRefId.colouredGlaze;

  init() {
    this.setViewComponent(new DreamMainNewViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    this.setTitle('云想阁');
    this.openShop(eShopId.ColouredGlaze);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.colouredGlaze;
    // The drama's name is read only when the proxy has its main data; otherwise the box stays
    // hidden and its label untouched.
    ui.boxWanted.visible = !!re.getBuildingNewStarMainVO();
    if (ui.boxWanted.visible) ui.lbWanted.text = `《${re.drama.name}》爱看：${styleNames()}`;
    showRestock(ui.lbTime);
    colouredGlazeCtrl.see();
  }
}
