/*
 * Draws one card of a shop from its goods row and purchase count. The card's id is taken out of
 * the item string, so `8_420107_1` gives 420107 for picture and name. A sold out card shows the
 * owned label in place of its price.
 */
import { SoulmateMeetShopItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetShopItemUI';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { cardOfGoods } from '../cardShops';
import { isSoldOut, type MeetGoods } from '../SoulmateMeetShopLogic';
import { smallPicture } from './SoulmateMeetCardItem';

/** A card on the shelf. */
export class SoulmateMeetShopItem extends SoulmateMeetShopItemUI {
  setData(goods: MeetGoods, isChosen: boolean) {
    const cardId = cardOfGoods(goods.ref.item);
    const [price] = ItemUtils.design2itemList(goods.ref.price);
    const isGone = isSoldOut(goods);
    // Being chosen outranks being sold out, so a sold out card can still be seen as the selected
    // one.
    this.imgHot.skin = isChosen ? 'card-hot' : isGone ? 'card-off' : 'card';
    this.imgCard.skin = smallPicture(cardId);
    this.lbName.text = SoulmateCardRefMgr.it.getCardRefById(cardId)!.name;
    this.imgCost.visible = this.lbCost.visible = !isGone;
    this.imgCost.skin = price!.getItemIcon();
    this.lbCost.text = `${price!.count}`;
    this.lbOwned.visible = isGone;
  }
}
