/*
 * Adds to the present offer of the goods what a purchase needs: the command code and a buy
 * function that already knows page and goods and takes only the count.
 */
import { CmdCode, type net } from '@gen/net';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { ActivityRankProxy } from './ActivityRankProxy';
import { type NamedGoods, TABLES } from './contestRules';

/** How the goods of a page are offered now. */
export function pageOffer(page: net.CmdActivityRankPage, goods: NamedGoods) {
  const { re } = ActivityRankProxy;
  const buy = (count: number) => re.sendBuy(page, goods.refId, count);
  return { ...offerOf(re.info, TABLES[page], goods), code: CmdCode.ActivityRankBuy, buy };
}
