import { net } from '@gen/net';
import { activityOf } from '../activities';
import { sell } from '../activities/sales';
import { feature } from '../feature';

export const dressSale = feature({
  DressSaleBuy(player, { activityId, refId, count }) {
    const sale = activityOf(player, net.CmdEnumActivityType.GarmentShop, activityId);
    return { activityId, refId, reward: sell(player, sale, 'dressSaleShopRef', refId, count) };
  },
});
