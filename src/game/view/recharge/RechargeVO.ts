import type { ProductRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';

/** A product that is sold for money. */
export class RechargeVO {
  constructor(readonly payConfig: ProductRef) {}

  get productId() {
    return this.payConfig.refId;
  }

  get price() {
    return `${Language.local_money_signal}${this.payConfig.price}`;
  }

  /** The VIP experience that comes with it. */
  get vipNote() {
    return StringUtil.format(Language.xf71, this.payConfig.vipExp);
  }
}
