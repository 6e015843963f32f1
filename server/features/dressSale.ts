import { net } from '@gen/net';
import { activityOf } from '../activities';
import { sell } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';

export const dressSale = feature(FOR_ALL, {
  DressSaleBuy(player, { activityId, refId, count }) {
    const sale = activityOf(player, net.CmdEnumActivityType.GarmentShop, activityId);
    return { activityId, refId, reward: sell(player, sale, 'dressSaleShopRef', refId, count) };
  },
});
