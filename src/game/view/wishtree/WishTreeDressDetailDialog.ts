/*
 * Adds to the dialog of drawn things a button for trying on clothes, which appears only if there
 * are some among them. The button closes the dialog, opens the dressing view and then puts the
 * pieces on one by one.
 */
import { NotifyName } from '@/data/NotifyName';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DrawnDialog } from '@/game/view/draw/DrawnDialog';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';

/** What has fallen from the tree. Clothes can be tried on at once. */
export class WishTreeDressDetailDialog extends DrawnDialog {
  static override readonly NAME: string = 'WishTreeDressDetailDialog';

  private get clothes() {
    // A drop may be a piece or a whole suit, so both its own id and its pieces are gathered; the
    // filter then drops ids without a clothing row.
    const ids = this.getArgs()[0].flatMap(({ itemRefId: refId }) => [
      refId,
      ...ClothingSuitRefMgr.it.getPieces({ refId }),
    ]);
    return ids.filter(id => ClothingRefMgr.it.getClothingRefById(id));
  }

  override onInitUI() {
    super.onInitUI();
    const { strip } = this;
    if (!this.clothes.length) return;
    strip.boxOther.visible = true;
    strip.boxAgain.x = strip.width - strip.boxAgain.width;
    strip.btnDress.onClick(event => this.tryOn(event));
  }

  private async tryOn({ target }: ClickEvent) {
    const { clothes } = this;
    BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
    this.onBtnClose();
    // The pieces are sent only once this has resolved.
    await DressUtil.openDressMainView(this.getMediatorName());
    for (const piece of clothes) this.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, [piece]);
  }
}
