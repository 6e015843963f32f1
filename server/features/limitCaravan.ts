import { net } from '@gen/net';
import { sellForMoney } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';

sellForMoney(net.CmdPayType.TravelMerchantGift, net.CmdEnumActivityType.limitCaravan, 'limitCaravanRef');

/** Its packs are only for money. */
export const limitCaravan = feature(FOR_ALL, {});
