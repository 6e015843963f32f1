/*
 * Buys from a test server through ShopProxy and checks what the shelf says afterwards. The proxies
 * are registered once for the three tests. Shop info has to be requested before a shop can be
 * read, since the proxy knows only shops that have answered.
 */
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eShopId } from '@/data/constants';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ShopProxy } from './ShopProxy';

const { DIAMONDS, GOLD_SURFACE, Fertilizer } = eCURRENCY_INITIAL_TYPE;
const city = useTestServer();

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, FuncOpenProxy, ShopProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
});

test('a purchase changes the shelf: the next one costs more, and what is sold out goes last', async () => {
  await city.newPlayer({ [DIAMONDS]: 500 });
  await city.gm('level', 50);
  const { re: shops } = ShopProxy;
  await shops.requestShopInfo(eShopId.DiamondShop);
  // A function, because a purchase replaces the shop held by the proxy; goods read earlier keep
  // their old purchase count.
  const shelf = () => shops.getShopExchangeVO(eShopId.DiamondShop)!.getGoods();
  const [bag] = shelf();
  expect([bag!.item.itemRefId, bag!.price().count, bag!.left, bag!.isBuyable]).toEqual([GOLD_SURFACE, 20, 5, true]);

  // Two are bought at once, so the next price is that of the third: 40 instead of 20.
  await shops.requestShopPurchaseItem(eShopId.DiamondShop, bag!.ref.refId, 2);
  expect(shelf()[0]!.price().count).toBe(40);
  // 2 + 3 reaches the limit of 5, which leaves 0 and moves the goods to the end of the shelf.
  await shops.requestShopPurchaseItem(eShopId.DiamondShop, bag!.ref.refId, 3);
  expect(shelf().at(-1)).toMatchObject({ isSoldOut: true, ref: bag!.ref });
});

test('goods are found by their item; the first fertiliser of the day is a gift', async () => {
  await ShopProxy.re.requestShopInfo(eShopId.HundredGoodsShop);
  const shop = ShopProxy.re.getShopExchangeVO(eShopId.HundredGoodsShop)!;
  expect(shop.getShopItemVOByItemId(GOLD_SURFACE)).toBeUndefined();
  const { shopItemRefId } = shop.getShopItemVOByItemId(Fertilizer)!;
  expect(shop.getGoods().find(({ ref }) => ref.refId === shopItemRefId)!.isFree).toBe(true);
});

test('while an answer is on its way, what always costs the same can be bought again, and what gets dearer can not', async () => {
  await city.newPlayer({ [DIAMONDS]: 500 });
  await city.gm('level', 50);
  const { re: shops } = ShopProxy;
  await shops.requestShopInfo(eShopId.DiamondShop);
  const shelf = () => shops.getShopExchangeVO(eShopId.DiamondShop)!.getGoods();
  const buyTwice = async (refId: number) => {
    const buy = () => shops.requestShopPurchaseItem(eShopId.DiamondShop, refId);
    // Both requests leave before either is answered. allSettled keeps the test going when one of
    // them is refused.
    await Promise.allSettled([buy(), buy()]);
    return shelf().find(({ ref }) => ref.refId === refId)!.state.purchaseTimes;
  };
  // Goods with a ladder are requested through askOnce, the others through ask. The same double
  // call therefore counts one purchase for the first kind and two for the second.
  const [dearer, steady] = [shelf().find(({ ref }) => ref.ladder)!, shelf().find(({ ref }) => !ref.ladder)!];
  expect([await buyTwice(dearer.ref.refId), await buyTwice(steady.ref.refId)]).toEqual([1, 2]);
});
