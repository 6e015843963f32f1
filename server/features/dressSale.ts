import { net } from '@gen/net';
import type { DressSaleShopRef, DressSaleState } from '@/game/view/dressSale/DressSaleProxy';
import { activityOf, isRunning, keeps, rowOf } from '../activities';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { sell } from '../sell';

const { GarmentShop } = net.CmdEnumActivityType;
const fresh: DressSaleState = { bought: {} };
const stateOf = keeps(GarmentShop, fresh);

export const dressSale = feature({
  DressSaleBuy(player, { activityId, refId, count }) {
    const sale = activityOf(player, GarmentShop, activityId);
    if (!isRunning(player, sale)) refuse(ResultCode.activityOver);
    const goods = rowOf<DressSaleShopRef>(sale, 'dressSaleShopRef', refId);
    return { activityId, refId, reward: sell(player, goods, stateOf(player, sale).bought, count) };
  },
});
