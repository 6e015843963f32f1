import { PlayerWornItemUI } from '@gen/ui/friend/item/PlayerWornItemUI';
import { ItemVO } from '@/game/view/item/ItemVO';

/** Something that a player wears on his card. */
export class PlayerWornItem extends PlayerWornItemUI {
  /** The kind, and the item; 0 for none. */
  setData([kind, refId]: [kind: string, refId: number]) {
    const item = new ItemVO(refId);
    this.lbKind.text = kind;
    this.lbName.text = item.itemName.split('·')[1] ?? '未佩戴';
    this.imgIcon.skin = refId ? item.getItemIcon() : 'item-empty';
  }
}
