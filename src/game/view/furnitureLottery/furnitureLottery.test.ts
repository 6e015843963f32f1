/*
 * Plays the furniture lottery against a test server, with the real tables and the client's own
 * proxies. Each test first calls visitor, which makes a player, starts an activity and fills the
 * shared VO in the order the client needs. One test compares many draws with the stated odds; the
 * other follows a single player from tickets through the shop to the end of the lottery, so its
 * steps build on each other's counts.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { expectOdds } from '@/game/view/draw/testing';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import { GOODS, PACKAGES } from './furnitureRules';

// Vitest lifts this above the imports, so modules that open views get these empty functions from
// the start.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { clock, newPlayer } = useTestServer();
// The lottery's proxy and VO reach these through their re, so they have to be registered before a
// test uses them.
for (const type of [ExpireTimerProxy, ItemProxy, DrawProxy, DynamicActivityProxy])
  AppFacade.it.registerProxy(type as typeof ItemProxy);
const re = AppFacade.it.registerProxy(FurnitureLotteryProxy);
const lottery = () => re.getFurnitureLotteryVO();

beforeAll(loadTablesFromDisk);

async function visitor(key: string, items: Record<number, number> = {}) {
  const player = await newPlayer(items);
  const { gm } = player;
  await gm('level', 110);
  await gm('activity', key);
  // The client's clock takes the time of the player's save, so that both sides agree on which
  // activities run.
  TimerUtils.serverTime = player.saved.now;
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const activities = DynamicActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.FurnitureLottery);
  // Must come before the info request, whose reply handler looks up the running pools here.
  lottery().setDynamicActivityVO(activities);
  await re.sendFurnitureLotteryInfo(activities.map(({ activityId }) => activityId));
  return Object.assign(player, { gm });
}

test.each(['showroom', 'playroom'])('100000 draws from each room of the %s come as it says', async key => {
  await visitor(key);
  const rooms = lottery().getFurnitureLotteryTimeRefs();
  expect(rooms).toHaveLength(3);
  for (const { ActivityId, refId } of rooms) {
    const pool = lottery().getPool(ActivityId, refId);
    expectOdds(pool);
  }
});

test('tickets bring furniture; the gift shop gives one a day, sells for gold, and keeps to its limits', async () => {
  // Eleven tickets are just enough for ten draws and one more.
  const player = await visitor('showroom', { [Item.FurnitureLotteryItem2]: 11, [Item.GOLD]: 1000 });
  const { ActivityId, refId } = lottery().getFurnitureLotteryTimeRefs()[0]!;
  // Both badges are lit: nothing was drawn from this room yet, and 11 tickets cover the 10 needed.
  expect([true, false].map(isOnce => lottery().getJackpotDrawRed(ActivityId, refId, isOnce))).toEqual([true, true]);
  expect((await re.sendFurnitureLottery(ActivityId, refId, false)).reward).toHaveLength(10);
  await re.sendFurnitureLottery(ActivityId, refId, true);
  // 11 - 10 - 1 leaves no ticket, so the server refuses.
  await expect(re.sendFurnitureLottery(ActivityId, refId, true)).rejects.toThrow();
  expect(DrawProxy.re.getCount(`${ActivityId}/${refId}`)).toBe(11);

  // The first package is the free gift, the second is bought with money.
  const [gift, paid] = lottery().getFurnitureLotteryShopS(ActivityId, refId, PACKAGES);
  await re.sendFurnitureLotteryBuy(ActivityId, gift!.refId);
  // The bag was empty, so both tickets come from the gift.
  expect(player.count(Item.FurnitureLotteryItem2)).toBe(2);
  await expect(re.sendFurnitureLotteryBuy(ActivityId, gift!.refId)).rejects.toThrow();
  // A paid package cannot be had by the plain buy request; it goes through the payment further
  // down.
  await expect(re.sendFurnitureLotteryBuy(ActivityId, paid!.refId)).rejects.toThrow();
  const [ticket] = lottery().getFurnitureLotteryShopS(ActivityId, refId, GOODS);
  const gold = player.count(Item.GOLD);
  await re.sendFurnitureLotteryBuy(ActivityId, ticket!.refId, 3);
  await expect(re.sendFurnitureLotteryBuy(ActivityId, ticket!.refId, 1)).rejects.toThrow();
  // 2 tickets from the gift and 3 bought make 5, and 3 at 50 gold each cost 150. The refused
  // fourth took neither gold nor a place in the count.
  expect([player.count(Item.FurnitureLotteryItem2), gold - player.count(Item.GOLD)]).toEqual([5, 150]);
  expect(lottery().getBuyCount(ActivityId, ticket!.refId)).toBe(3);

  await player.gm('pay', paid!.productId!);
  // No request of this client waits for a reply here, so the count arrives by the broadcast, some
  // time later.
  await expect.poll(() => lottery().getBuyCount(ActivityId, paid!.refId)).toBe(1);

  // Both clocks have to move: the server's makes it refuse the draw, and the client's empties the
  // list of running rooms.
  clock.now = player.saved.now + 7 * TimerUtils.oneDayMilliseconds;
  TimerUtils.serverTime = clock.now;
  await expect(re.sendFurnitureLottery(ActivityId, refId, true)).rejects.toThrow();
  expect(lottery().getFurnitureLotteryTimeRefs()).toEqual([]);
});
