/*
 * Draws a gift as an offer row with one purchase at most, taking name and reward from the recharge
 * settings of its product. For a player below the required level, the buy button then becomes a
 * hint.
 */
import type { VipChargeGiftRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';

/** A key of ShopItemBuyTypeLang. */
const ONCE = 3;

/** A gift that is sold once, from a VIP level on. */
export class VipChargeGiftItem extends OfferRow {
  setData({ productId, vipLevel }: VipChargeGiftRef) {
    const { name, reward } = RechargeProxy.re.getRechargeVOByProductId(productId)!.payConfig;
    // One payment or more leaves nothing to buy.
    const left = RechargeProxy.re.getPayTimes(productId) ? 0 : 1;
    this.draw(name, { reward, cost: '', left, limit: 1, limitType: ONCE, productId });
    // From the required level on, the button stays as draw left it.
    if (vipLevel <= GlobalData.player.vipLevel) return;
    Object.assign(this.btnBuy, { skin: 'btn-grey', label: `VIP${vipLevel}可买` });
    this.btnBuy.onClick(() => UIHelper.showTips(`升到VIP${vipLevel}就能买`));
  }
}
