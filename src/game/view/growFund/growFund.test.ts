/*
 * Plays the level fund through against the test server, from the free rewards through the purchase
 * to the last goal. The states of its nine goals are read after each step, in the form in which
 * the view gets them.
 */
import { useTestServer } from '@server/testing';
import { expect, test, vi } from 'vitest';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GrowFundProxy } from './GrowFundProxy';
import { FundState } from './GrowFundRow';
import { GrowFundUtil } from './GrowFundUtil';

const [LEVEL, SALES] = [1, 6];
const [FIRST, SECOND] = ['fund-1-1-0', 'fund-1-2-0'];
const PRODUCT = 411;

const city = useTestServer();
const { gm } = city;

test('a fund that was taken to its end opens the next one of its kind', async () => {
  const models: ProxyClass[] = [ItemProxy, ExpireTimerProxy, DynamicActivityProxy, GrowFundProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // The client takes its time from the server's world, so both agree on which activities run.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
  await city.newPlayer();
  await gm('level', 95);
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const { re } = GrowFundProxy;
  // The 1 in brackets is the page number, not a position.
  const states = () => GrowFundUtil.getPageListData(LEVEL)[1]!.map(row => row.state());
  const { ready, owed, taken, toEarn } = FundState;

  await re.sendDynamicGrowFundOnceReward(FIRST, 1);
  // Level 95 reaches eight goals of nine; with their free part taken, the paid part is owed.
  expect(states()).toEqual([...Array(8).fill(owed), toEarn]);
  expect(re.getFundInfo(FIRST).buy).toBe(false);
  await gm('pay', PRODUCT);
  expect(re.getFundInfo(FIRST).buy).toBe(true);
  expect(states()).toEqual([...Array(8).fill(ready), toEarn]);
  await gm('level', 100);
  // Reaching the last goal is not enough: the second fund opens once the rewards are taken.
  expect(re.getActivityIdsByType(LEVEL)).toEqual([FIRST]);
  await re.sendDynamicGrowFundOnceReward(FIRST, 1);
  expect(states()).toEqual(Array(9).fill(taken));
  expect(re.getActivityIdsByType(LEVEL)).toEqual([FIRST, SECOND]);
  expect(re.getFundInfos(SALES)).toHaveLength(1);
});
