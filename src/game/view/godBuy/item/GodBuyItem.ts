/*
 * Draws a meal as an offer that can be bought once a week.
 */
import type { GodBuyRef } from '@gen/refs';
import { A_WEEK } from '@/game/view/dynamicActivity/activityRules';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { TempleProxy } from '@/game/view/temple/TempleProxy';

/** A meal that is sold for money. */
export class GodBuyItem extends OfferRow {
  setData({ refId, name, productId, reward }: GodBuyRef) {
    // TempleProxy knows only bought or not, so what is left is 0 or 1.
    const left = TempleProxy.re.isBought(refId) ? 0 : 1;
    this.draw(name, { reward, productId, left, cost: '', limit: 1, limitType: A_WEEK });
  }
}
