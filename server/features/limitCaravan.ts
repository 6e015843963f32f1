import { net } from '@gen/net';
import { sellForMoney } from '../activities/sales';
import { feature } from '../feature';

sellForMoney(net.CmdPayType.TravelMerchantGift, net.CmdEnumActivityType.limitCaravan, 'limitCaravanRef');

/** Its packs are only for money. */
export const limitCaravan = feature({});
