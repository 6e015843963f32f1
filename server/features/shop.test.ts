/*
 * Tests the shops through the client: prices, stock and its return, the daily limit on fine
 * clothes, refused requests, refreshing and the opening of a shop. Most tests start with
 * `customer`, who holds given items at level 50, then buy and compare item counts. Requests
 * expected to fail are left without `await`, and a later awaited request lets their tips arrive
 * before they are checked.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { reach } from '../stats';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const COINS = 100001;
const GOLD = 100005;
const MONEY_BAG = 200012;
const HUNDRED_GOODS = 1;
const FERTILISER = { item: 200056, row: 1001 };
const DIAMOND_MALL = 6;
const MONEY_BAG_ROW = 6001;
const JADE_OF_THE_MONTH = 6012;
const STARDUST_ROW = 1010;
const MYSTERY = 8;
const CLOTHES = 2;
const DAY = 24 * 3600_000;

const city = useTestServer();
const { gm } = city;
const buy = (shopId: number, shopItemRefId: number, count = 1) =>
  NetClient.it.send(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId, count });
const look = (shopId: number) => NetClient.it.send(CmdCode.ShopInfo, { shopId });

async function customer(items: Record<number, number>) {
  const me = await city.newPlayer(items);
  // The level opens the shops. The last test makes its player without this step to meet a closed
  // one.
  await gm('level', '50');
  return me;
}

test('goods are paid by their rising price, until the stock is gone', async () => {
  const me = await customer({ [DIAMONDS]: 1000 });
  await buy(DIAMOND_MALL, MONEY_BAG_ROW);
  expect(me.count(DIAMONDS)).toBe(980);
  // The first bag cost 20, and these four continue the row at 30, 40, 60 and 80. Together they
  // cost 210 and leave 770, as if bought one by one.
  await buy(DIAMOND_MALL, MONEY_BAG_ROW, 4);
  expect(me.count(DIAMONDS)).toBe(980 - 30 - 40 - 60 - 80);
  // Five bags are the whole stock, so the sixth is refused and the count below stays at 5.
  buy(DIAMOND_MALL, MONEY_BAG_ROW);
  await look(DIAMOND_MALL);
  expect(me.count(MONEY_BAG)).toBe(5);
  expect(tips).toEqual(['购买次数达到上限']);
});

test('prices in coins follow the best income that there ever was, also of whoever has closed his shops', async () => {
  const me = await customer({ [COINS]: 10 ** 15 });
  city.server.world.change(undefined, () => reach(me.saved.other(me.id)!, 'minuteIncome', 60 * 4e10));
  const before = me.count(COINS);
  await buy(HUNDRED_GOODS, STARDUST_ROW);
  // The buyer's own `makeMoneySpeed` is 0, yet the price is 5e14. It therefore follows the highest
  // `minuteIncome` reached, here 60 × 4e10 = 2.4e12, and not what is earned at present.
  expect([me.saved.makeMoneySpeed, before - me.count(COINS)]).toEqual([0, 5e14]);
});

test('each stock comes back in its own time', async () => {
  const me = await customer({ [DIAMONDS]: 10_000 });
  const bought = async () => {
    const { item } = await look(DIAMOND_MALL);
    return [MONEY_BAG_ROW, JADE_OF_THE_MONTH].map(
      row => item.find(({ shopItemRefId }) => shopItemRefId === row)?.purchaseTimes,
    );
  };
  // A Monday.
  await buy(DIAMOND_MALL, MONEY_BAG_ROW);
  await buy(DIAMOND_MALL, JADE_OF_THE_MONTH);
  expect(await bought()).toEqual([1, 1]);
  // Six days after a Monday it is Sunday of the same week, so neither row has come back.
  city.clock.now += 6 * DAY;
  expect(await bought()).toEqual([1, 1]);
  // The seventh day is the next Monday: the weekly row is free again, and the monthly one is not.
  city.clock.now += DAY;
  expect(await bought()).toEqual([0, 1]);
  // Now 28 days have passed and the month has changed. The start date must suit this: 7 days later
  // still in its month, 28 days later in the next.
  city.clock.now += 21 * DAY;
  expect(await bought()).toEqual([0, 0]);
  expect(me.count(DIAMONDS)).toBe(10_000 - 20 - 300);
});

test('diamonds buy a suit of fine clothes a day, each piece once, and gold as many plain ones as it pays for', async () => {
  const me = await customer({ [DIAMONDS]: 10_000, [GOLD]: 10_000 });
  // Prices are text beginning with `1_`, the currency and another underscore, so the prefix picks
  // out the goods sold for that currency.
  const soldFor = (currency: number) =>
    ShopItemRefMgr.it.getShopItemRefs(CLOTHES).filter(({ price }) => price.startsWith(`1_${currency}_`));
  const fine = soldFor(DIAMONDS).map(({ refId }) => refId);
  const held = () => fine.map(refId => me.count(refId));
  // Two of a piece whose stock is one are refused as a whole, so not even one is sold.
  buy(CLOTHES, fine[0]!, 2);
  // Six pieces are bought, the first is asked for again and refused as sold out, and of the last
  // three the seventh piece still fits. The other two meet the daily limit, which makes the two
  // tips at the end.
  for (const refId of [...fine.slice(0, 6), fine[0]!, ...fine.slice(6, 9)]) buy(CLOTHES, refId);
  const { item } = await look(CLOTHES);
  expect(held()).toEqual(fine.map((_, i) => Number(i < 7)));
  expect(item.filter(({ purchaseTimes }) => purchaseTimes)).toHaveLength(7);
  const enough = '今天用钻石买的够多了，明天再来';
  expect(tips).toEqual(['购买次数达到上限', '购买次数达到上限', enough, enough]);

  const [plain] = soldFor(GOLD);
  // Eight plain pieces in one request go through although the limit of seven fine ones is used up.
  await buy(CLOTHES, plain!.refId, 8);
  expect(me.count(plain!.refId)).toBe(8);

  city.clock.now += DAY;
  await buy(CLOTHES, fine[0]!);
  // A day later both the limit and the stock of the first piece are free again, so it is held
  // twice.
  expect(held().slice(0, 2)).toEqual([2, 1]);
});

test('the first fertiliser of a day is free', async () => {
  const me = await customer({ [DIAMONDS]: 10 });
  // Two cost 10 diamonds in all, since the first is free, and that is just what the player has.
  await buy(HUNDRED_GOODS, FERTILISER.row, 2);
  expect([me.count(FERTILISER.item), me.count(DIAMONDS)]).toEqual([2, 0]);
});

test('what a shop does not sell, a count that is none, or too little money buys nothing', async () => {
  // One diamond less than the first bag costs.
  const me = await customer({ [DIAMONDS]: 19 });
  // In order: a row of another shop, a shop that does not exist, a count of 0, a negative count,
  // and a good request without the money.
  for (const [shopId, row, count] of [
    [HUNDRED_GOODS, MONEY_BAG_ROW, 1],
    [99, MONEY_BAG_ROW, 1],
    [DIAMOND_MALL, MONEY_BAG_ROW, 0],
    [DIAMOND_MALL, MONEY_BAG_ROW, -3],
    [DIAMOND_MALL, MONEY_BAG_ROW, 1],
  ] as const) {
    buy(shopId, row, count);
  }
  await look(DIAMOND_MALL);
  expect(tips).toHaveLength(5);
  expect([me.count(DIAMONDS), me.count(MONEY_BAG)]).toEqual([19, 0]);
});

test('the mystery shop changes its goods: once for nothing, then for diamonds, not without end', async () => {
  const me = await customer({ [DIAMONDS]: 5000, [GOLD]: 5000 });
  const { item, refreshInfo } = await look(MYSTERY);
  expect(item).toHaveLength(9);
  expect(refreshInfo).toMatchObject({ freeRefreshCount: 1, info: [{ type: DIAMONDS, refreshCount: 3 }] });
  // It keeps what it offered until somebody refreshes it.
  expect((await look(MYSTERY)).item).toEqual(item);
  const refresh = () => NetClient.it.send(CmdCode.ShopRefresh, { shopId: MYSTERY });
  await refresh();
  expect(me.count(DIAMONDS)).toBe(5000);
  // After the free refresh come the three paid ones at 20 each. The next is refused and costs
  // nothing, leaving 5000 - 60 = 4940.
  for (let i = 0; i < 3; i++) await refresh();
  refresh();
  await look(MYSTERY);
  expect(me.count(DIAMONDS)).toBe(5000 - 3 * 20);
  expect(tips).toEqual(['提升VIP等级可增加每日商店刷新次数']);
});

test('a shop opens with its function', async () => {
  await city.newPlayer({ [DIAMONDS]: 100 });
  buy(DIAMOND_MALL, MONEY_BAG_ROW);
  // A heartbeat is awaited in place of a look at the shop, so that no second shop request can add
  // a tip.
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(tips).toEqual(['角色等级达到3级开启']);
});
