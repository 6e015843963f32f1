/*
 * Shows a suit on a model in front of a background, with its pieces listed as items. The suit id
 * and the skin of the background both come as opening arguments, so the view holds no state of its
 * own and sends no request.
 */
import { CommonClothingActivityPreViewUI } from '@gen/ui/dynamicActivity/normalClothing/CommonClothingActivityPreViewUI';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A suit as it is worn, and its pieces. It is opened with the suit and the picture behind it. */
export class CommonClothingActivityPreView extends BaseMediator<
  CommonClothingActivityPreViewUI,
  [suitId: number, background: string]
> {
  static readonly NAME = 'CommonClothingActivityPreView';

  init() {
    this.setViewComponent(new CommonClothingActivityPreViewUI());
  }

  override onInitUI() {
    const { imgBg, boxModel, listPieces } = this.ui;
    const [suitId, background] = this.getArgs();
    // The id must be in the suit table, as the name is read from the row at once.
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId)!;
    this.setTitle(suit.name);
    imgBg.skin = background;
    DressHelper.putModelWithSuit(boxModel, suitId);
    listPieces.array = ClothingSuitRefMgr.it.getPieces(suit).map(refId => new ItemVO(refId));
  }
}
