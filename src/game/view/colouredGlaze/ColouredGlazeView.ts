/*
 * Opens the shop for coloured glaze, at a certain piece if the caller passes one. All of it
 * happens once in onInitUI, which also reports the visit to colouredGlazeCtrl so that the mark at
 * the shop goes out.
 */
import { ColouredGlazeViewUI } from '@gen/ui/colouredGlaze/ColouredGlazeViewUI';
import { eOpenRefId, eShopId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showRestock } from '@/game/view/dream/showRestock';
import { ClothesShop } from '@/game/view/dressShop/ClothesShop';
import { colouredGlazeCtrl } from './colouredGlazeCtrl';

/** The shop for coloured glaze, for who comes with a piece in mind. */
export class ColouredGlazeView extends ClothesShop<ColouredGlazeViewUI, number | undefined> {
  static readonly NAME = 'ColouredGlazeView';
  static readonly fnId = eOpenRefId.colouredGlaze;

  init() {
    this.setViewComponent(new ColouredGlazeViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const wanted = this.getArgs();
    this.setTitle(Language.x91);
    this.openShop(eShopId.ColouredGlaze);
    // Comes after openShop, because the piece is sought among the goods of the opened shop.
    if (wanted) this.counter.seek(wanted);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.colouredGlaze;
    showRestock(ui.lbTime);
    colouredGlazeCtrl.see();
  }
}
