/*
 * Plays the card table as a new player against a test server and compares the activity's badge
 * with `canTurn` after each stage. The steps build on each other: the free gift and the finished
 * tasks bring the tokens, turning spends them, and the purchases at the end are counted in a bag
 * that must be empty by then.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FlopProxy } from './FlopProxy';
import { flopCtrl } from './flopCtrl';

const city = useTestServer();
const { gm } = city;

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, ItemProxy, DynamicActivityProxy, FlopProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // The client's clock follows the test world's, so both sides agree on whether the activity is
  // open.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

/** Whether the activity's card shows a badge. */
function calls() {
  // Runs the controller's own switch first, so that the badge read below is worked out from the
  // present state.
  flopCtrl.collect().uiSwitch.get(eOpenRefId.Flop)!(true);
  return RPMgr.isShow(activityBadge(FlopProxy.re.info!));
}

test('the activity calls for a gift, a task or a card to turn; packages for money are sold as often as they say', async () => {
  const { count } = await city.newPlayer();
  const { re } = FlopProxy;
  await gm('reach', eOpenRefId.Flop);
  await gm('activity', 'flop-vase');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const gifts = re.getRef(FlopProxy.FlopGiftRef);
  // The badge is already there for a gift or a task, though no card can be paid for yet.
  expect([calls(), re.canTurn()]).toEqual([true, false]);
  // The free gift is the one with neither a cost nor a productId.
  await re.sendBuyGift(gifts.find(({ cost, productId }) => !cost && !productId)!.refId, 1);
  for (const { ref, state } of getGoals(re.info!, FlopProxy.FlopTaskRef))
    if (state === net.TaskState.Achieved) await re.sendTakeTask(ref.refId);
  expect([calls(), re.canTurn()]).toEqual([true, true]);
  // Without a place this turns as many cards as the tokens pay for, which uses up both reasons for
  // the badge.
  await re.sendTurn();
  expect([calls(), re.canTurn()]).toEqual([false, false]);

  const { productId, limit, reward } = gifts.find(({ productId }) => productId)!;
  // The amount stands third in the reward cell, before a comma if more follows: `a_b_30,a_c_5`
  // gives 30.
  const tokens = Number(reward.split('_')[2]!.split(',')[0]);
  for (let i = 0; i < limit; i++) await gm('pay', productId);
  // One purchase beyond the limit must be refused, and the count below shows that it brought no
  // tokens.
  await expect(gm('pay', productId)).rejects.toThrow();
  expect(count(FlopProxy.itemId)).toBe(tokens * limit);
});
