/*
 * Connects the client's payment requests with the purchases module, which keeps the orders as
 * state of the player. Products paid as Diamond are delivered by granting their reward.
 */
import { net } from '@gen/net';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { FOR_ALL, feature } from '../feature';
import { channelOf, deliverPaid, onPaid, placeOrder, purchases } from '../purchases';

onPaid(net.CmdPayType.Diamond, { deliver: (player, { reward }) => player.grant(reward) });

export const recharge = feature(FOR_ALL, purchases, {
  /** Whoever comes back finds what was paid while the city was closed. */
  ProductInfo(player) {
    // Delivery comes before the list is built, so the infos are made from the state after it.
    deliverPaid(player);
    return { infos: ProductRefMgr.it.getAllProducts().map(product => channelOf(player, product)) };
  },

  GetGameOrderId: (player, { payType, productId, param }) => ({
    gameOrderId: placeOrder(player, payType, productId, param),
  }),
});
