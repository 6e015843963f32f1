/*
 * Builds an offer from a table row with offerOf and draws it through OfferRow; the request is
 * spread last, so its code and buy win over fields of the same name.
 */
import type { ActivityGoods } from '../activityRules';
import type { DynamicActivityVO } from '../DynamicActivityVO';
import { type Offer, offerOf } from '../offers';
import { OfferRow } from './OfferRow';

type Request = Required<Pick<Offer, 'code' | 'buy'>>;
type Gift = Request & { info: DynamicActivityVO; table: string; goods: ActivityGoods & { name: string } };

/** A package of any activity. */
export class ActivityGiftItem extends OfferRow {
  setData({ info, table, goods, ...request }: Gift) {
    this.draw(goods.name, { ...offerOf(info, table, goods), ...request });
  }
}
