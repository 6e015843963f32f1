/*
 * Writes a card's name in the colour of its order, and below it a line that names the soulmate it
 * was spent with.
 */
import { SoulmateMeetTitleItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetTitleItemUI';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';

/** The name of a card, and with whom it was. */
export class SoulmateMeetTitleItem extends SoulmateMeetTitleItemUI {
  setData(cardRefId: number, soulmateName: string) {
    const { name, order } = SoulmateCardRefMgr.it.getCardRefById(cardRefId)!;
    this.lbName.text = name;
    this.lbName.color = GameUtil.getOrderColor(order);
    this.lbWho.text = `和${soulmateName}的一天`;
  }
}
