import type { ProductRef } from '@gen/refs';

/** A product as offers hand it back to `requestGetGameOrderId`: they read only its price and its VIP experience. */
export class RechargeVO {
  constructor(readonly payConfig: ProductRef) {}

  get productId() {
    return this.payConfig.refId;
  }
}
