/*
 * Plays the offer through against a test server whose clock the tests move by hand: when it
 * appears, how long it lasts, and that it can be bought once. The state is read from
 * NewHandGiftMgr, which is filled by NewHandGiftProxy, so that proxy has to be registered before
 * the first test.
 */
import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { NewHandGiftMgr } from './NewHandGiftMgr';
import { NewHandGiftProxy } from './NewHandGiftProxy';

const TICKETS = 200118;
const HOUR = 3600_000;
const PRODUCT = '301';

const city = useTestServer();
const { gm } = city;
/** Whatever a player does. */
const play = () => NetClient.it.send(CmdCode.ProductInfo);

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, NewHandGiftProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

test('the newcomers’ package is offered from the second day on, for three days, and sold once', async () => {
  vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
  const me = await city.newPlayer();
  const { it } = NewHandGiftMgr;
  await gm('level', 60);
  // One hour in, level 60 alone does not bring the offer, and paying for it is refused.
  city.clock.now += HOUR;
  await play();
  expect(it.getNewHandGiftRef()).toBeUndefined();
  await expect(gm('pay', PRODUCT)).rejects.toBeDefined();
  // Now 25 hours in, the next request brings the offer. Its 72 hours count from this moment, not
  // from the creation of the player.
  city.clock.now += 24 * HOUR;
  await play();
  expect([it.getNewHandGiftRef()!.refId, it.isBuy()]).toEqual([1, false]);
  expect(it.endTime).toBe(city.clock.now + 72 * HOUR);
  const before = me.count(TICKETS);
  await gm('pay', PRODUCT);
  // The difference is compared, so tickets that the player had before do not matter.
  expect([it.isBuy(), me.count(TICKETS) - before]).toEqual([true, 5]);
  await expect(gm('pay', PRODUCT)).rejects.toBeDefined();
});

test('the package is gone after its time', async () => {
  await city.newPlayer();
  await gm('level', 60);
  city.clock.now += 24 * HOUR;
  await play();
  // 73 hours is one more than the offer lasts, so the payment is refused although it was never
  // bought.
  city.clock.now += 73 * HOUR;
  await expect(gm('pay', PRODUCT)).rejects.toBeDefined();
  expect(NewHandGiftMgr.it.endTime).toBeLessThan(city.clock.now);
});
