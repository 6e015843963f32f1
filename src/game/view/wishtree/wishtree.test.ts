/*
 * Runs wishes from the client's proxies against a test server and checks odds, costs, repeated
 * prizes and red dots. The proxies are registered once when the module loads; wisher then makes a
 * new player and renews them, so that one test's state does not reach the next. The ref tables
 * must be loaded before the first pool is built, which beforeAll sees to.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { CommonName, eShopId, eCURRENCY_INITIAL_TYPE as Item, WishType } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { hasAll, isHeld } from '@/game/view/draw/drawRules';
import { expectOdds } from '@/game/view/draw/testing';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPWishPath, RPWishTreeCtrl } from './RPWishTreeCtrl';
import { WishTreeProxy } from './WishTreeProxy';
import { wishPool } from './wishRules';

const { DIAMAND, SILVER, CARD } = WishType;
const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { clock, newPlayer } = useTestServer();
// The cast lets classes of different types share one loop. WishTreeProxy is registered apart,
// because the tests need its instance.
for (const type of [ExpireTimerProxy, ItemProxy, DrawProxy, ShopProxy, PlayerAppendInfoProxy])
  AppFacade.it.registerProxy(type as typeof ItemProxy);
const re = AppFacade.it.registerProxy(WishTreeProxy);

beforeAll(loadTablesFromDisk);

async function wisher(items: Record<number, number> = {}) {
  const player = await newPlayer(items);
  const { gm } = player;
  await gm('level', 60);
  AppFacade.it.renewProxies();
  // Hands the server's answer to the proxy's own handler, so that DrawProxy starts from this
  // player's draws.
  DrawProxy.re.getInitReqFns().fn(await player.client.send(CmdCode.DrawInfo));
  return Object.assign(player, { gm });
}

// Three kinds for two figures make six cases.
test.each([DIAMAND, SILVER, CARD].flatMap(kind => [false, true].map(isMale => ({ kind, isMale }))))(
  '100000 wishes of kind $kind come as the screen says (male: $isMale)',
  ({ kind, isMale }) => {
    const pool = wishPool(kind, isMale);
    expectOdds(pool);
  },
);

test('a wish a day is free; coins go first, diamonds stand for them; each of them leaves a gem', async () => {
  const player = await wisher({ [Item.WISH_TREE_COIN]: 4, [Item.DIAMONDS]: 1000 });
  const diamonds = player.count(Item.DIAMONDS);
  await re.sendWish(DIAMAND, FreeSummon);
  // The second free wish within the same day has to fail.
  await expect(re.sendWish(DIAMAND, FreeSummon)).rejects.toThrow();
  await re.sendWish(SILVER, FreeSummon);
  // The card pool has no free hours, so even its first free wish is refused.
  await expect(re.sendWish(CARD, FreeSummon)).rejects.toThrow();
  expect(player.count(Item.WISH_TREE_COIN)).toBe(4);
  const { reward } = await re.sendWish(DIAMAND, TenSummon);
  const won = reward.filter(({ itemRefId }) => itemRefId === Item.DIAMONDS).reduce((sum, { count }) => sum + count, 0);
  // The diamonds were counted before the free wish, so 300 won by that wish must be taken off as
  // well. The last entry of the log is read as that wish.
  const before = DrawProxy.re.getDrawn('wish1').at(-1)!.reward === '1_100002_300' ? 300 : 0;
  // Four coins pay for four of the ten wishes, and the other six cost 720 diamonds, 120 each. If
  // the ten bring back 300 and the free wish none, the net loss is 420.
  expect([player.count(Item.WISH_TREE_COIN), diamonds - player.count(Item.DIAMONDS)]).toEqual([0, 720 - won - before]);
  // One free wish and ten paid ones leave at least 11 gems; the silver wish adds none, as its pool
  // has no extra.
  expect(player.count(Item.WISH_DIAMOND_COIN)).toBeGreaterThanOrEqual(11);
  // One card may have been among the prizes.
  await expect(re.sendWish(CARD, TenSummon)).rejects.toThrow();
  // One tip for each refusal, in order: the second free diamond wish, the free card wish, and ten
  // card wishes without enough cards.
  expect(tips).toEqual(['免费的一次还没到时候', '免费的一次还没到时候', '道具不足']);
  // Moves the clock by the full 24 hours that the pool asks for between free wishes.
  clock.now += 24 * 3_600_000;
  await re.sendWish(DIAMAND, FreeSummon);
});

/** Raises suits. */
const PATTERN = 209001;

test('a suit falls as a whole, and a second one turns into patterns; whoever has all of it can be told', async () => {
  const player = await wisher({ [Item.WISH_CARD]: 1 });
  const pool = wishPool(CARD, false);
  // The middle part of a reward is the item's id; one of each makes the whole pool held.
  for (const { reward } of pool.prizes) await player.gm('item', reward.split('_')[1]!, 1);
  expect(hasAll(pool, player.count)).toBe(true);
  // This suit comes from another pool, yet it must count as held once its clothes are there.
  const great = wishPool(DIAMAND, false).prizes[0]!;
  expect([ClothingSuitRefMgr.it.canStage(Number(great.reward.split('_')[1])), isHeld(great, player.count)]).toEqual([
    true,
    true,
  ]);
  const { reward } = await re.sendWish(CARD, OnceSummon);
  // With everything held, whichever prize falls is a repeat, so the result is patterns alone and
  // the test needs no luck.
  expect(new Set(reward.map(({ itemRefId }) => itemRefId))).toEqual(new Set([PATTERN]));
});

test('ten coins call once a day; the screen and the free wish go on', async () => {
  const player = await wisher({ [Item.WISH_TREE_COIN]: 10 });
  // Gives four flags in a fixed order: ten, its single path, free, its single path.
  const shown = () =>
    [RPWishPath.ten(DIAMAND), RPWishPath.free(DIAMAND)].flatMap(path => [
      RPMgr.isShow(path),
      RPMgr.isShow(RPWishPath.single(path)),
    ]);
  await player.gm('item', Item.WISH_TREE_COIN, 1);
  RPWishTreeCtrl.start();
  expect(shown()).toEqual([true, true, true, true]);
  await PlayerAppendInfoProxy.re.sendDayFirst(CommonName.WishTree1);
  RPWishTreeCtrl.init();
  // The day's mark puts out only the first flag; the single path of ten stays lit, and so do both
  // for the free wish.
  expect(shown()).toEqual([false, true, true, true]);
  await re.sendWish(DIAMAND, FreeSummon);
  // Polls, since the dots may follow the reply a little later. The free wish spends no coins, so
  // the second flag stays true.
  await expect.poll(shown).toEqual([false, true, false, false]);
  expect(ShopProxy.re.getShopExchangeVO(eShopId.WishTreeShop)).toBeDefined();
  RPWishTreeCtrl.stop();
});
