import type { ItemVO } from '@/game/view/item/ItemVO';
import { ItemBox } from '@/game/view/item/item/ItemBox';

/** A good of the silk road, whatever is held of it. */
export class GoodBox extends ItemBox {
  override isSilkRoadItem = true;

  override setData(item: ItemVO) {
    super.setData(item);
    this.setLabNum('');
  }
}
