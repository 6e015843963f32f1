/*
 * One tab of the item kinds, with a different card while selected.
 */
import { GmKindItemUI } from '@gen/ui/gm/item/GmKindItemUI';

export class GmKindItem extends GmKindItemUI {
  setData(name: string, selected: boolean) {
    this.lbName.text = name;
    this.imgBg.skin = selected ? 'card-hot' : 'card';
  }
}
