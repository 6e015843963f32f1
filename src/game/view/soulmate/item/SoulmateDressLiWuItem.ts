import type { SoulmateLetterRef } from '@gen/refs';
import { SoulmateDressLiWuItemUI } from '@gen/ui/soulmate/item/SoulmateDressLiWuItemUI';
import { eITEM_TYPE } from '@/data/constants';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** Something to wear that comes with a letter; nothing with most of them. */
export const clothingWith = ({ reward }: SoulmateLetterRef) =>
  ItemUtils.design2itemList(reward).find(item => item.getItemConfig()!.type === eITEM_TYPE.soulmateClothing);

/** A piece of clothing, and the letter with which it comes. */
export class SoulmateDressLiWuItem extends SoulmateDressLiWuItemUI {
  setData(letter: SoulmateLetterRef) {
    const clothing = clothingWith(letter)!;
    const isOwned = clothing.getBagCount() > 0;
    this.imgCard.skin = isOwned ? 'card-off' : 'card';
    this.item.setData(clothing);
    this.item.setLabNum('');
    this.lbName.text = clothing.itemName;
    this.lbLetter.text = `随“${letter.title}”一信`;
    this.lbLevel.text = isOwned ? '' : `亲密${letter.level}级`;
    this.imgHas.visible = isOwned;
  }
}
