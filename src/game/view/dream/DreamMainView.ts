/*
 * Shows the same shop inside another window, through a `ClothesCounter` that draws on the view's
 * own UI. Shop answers come in as notifications and end in a redraw.
 */
import { CmdCode } from '@gen/net';
import { DreamMainViewUI } from '@gen/ui/dream/DreamMainViewUI';
import { eShopId } from '@/data/constants';
import { colouredGlazeCtrl } from '@/game/view/colouredGlaze/colouredGlazeCtrl';
import { ClothesCounter } from '@/game/view/dressShop/ClothesCounter';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { dreamLook } from './dreamLook';
import { showRestock } from './showRestock';

/** The dream pavilion: clothes of past feasts, for coloured glaze. */
export class DreamMainView extends BaseSubMediator<DreamMainViewUI> {
  static readonly NAME = 'DreamMainView';

  private counter!: ClothesCounter;

  init() {
    this.setViewComponent(new DreamMainViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  /**
   * Both commands mean the same here: stock or purchases may have changed. The counter has to
   * exist by then.
   */
  override handleNotification() {
    this.counter.draw();
  }

  override onInitUI() {
    // The look is chosen once, on opening, so a purchase doesn't swap the suit.
    this.counter = new ClothesCounter(this.ui, eShopId.ColouredGlaze, dreamLook());
    showRestock(this.ui.lbTime);
    colouredGlazeCtrl.see();
  }
}
