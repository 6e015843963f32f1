/*
 * Draws one small thing with its name, words and rewards, and leaves the price to drawPrice. The
 * view hands over the activity's object together with the table row, because offerOf needs the
 * activity's info as well as the row.
 */
import { DyOneYuanBuyItemUI } from '@gen/ui/dynamicActivity/dyOneYuanBuy/item/DyOneYuanBuyItemUI';
import { drawPrice } from '@/game/view/dynamicActivity/drawPrice';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { DyOneYuanBuyVO } from '../DyOneYuanBuyProxy';
import type { OfferRefs } from '../offerRefs';

/** A small thing for a yuan, or all of them together. */
export class DyOneYuanBuyItem extends DyOneYuanBuyItemUI {
  setData({ vo, ref }: { vo: DyOneYuanBuyVO; ref: OfferRefs['oneYuanBuyRef'][number] }) {
    this.lblName.text = ref.name;
    this.lblWords.text = ref.words;
    this.listReward.array = ItemUtils.design2itemList(ref.reward);
    drawPrice(this, offerOf(vo.info, 'oneYuanBuyRef', ref));
  }
}
