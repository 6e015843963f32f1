/*
 * Sells clothing from the activity's shop, but only what is on the shelf for this player at that
 * moment, as worked out from the goods' tab and what he owns.
 */
import { net } from '@gen/net';
import type { DressSaleShopRef } from '@/game/view/dressSale/DressSaleProxy';
import { shelfOf } from '@/game/view/dressSale/saleRules';
import { activityOf, rowOf } from '../activities';
import { sell } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const SHOP = 'dressSaleShopRef';

export const dressSale = feature(FOR_ALL, {
  DressSaleBuy(player, { activityId, refId, count }) {
    const sale = activityOf(player, net.CmdEnumActivityType.GarmentShop, activityId);
    const goods = rowOf<DressSaleShopRef>(sale, SHOP, refId);
    const shelf = shelfOf(sale.tables[SHOP], goods.tab, id => player.count(id));
    // Compares by identity, so shelfOf has to return the table's own rows, not copies.
    if (!shelf.includes(goods)) refuse(ResultCode.badRequest);
    return { activityId, refId, reward: sell(player, sale, SHOP, refId, count) };
  },
});
