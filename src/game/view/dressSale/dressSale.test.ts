/*
 * Plays the sale against a test server, with the client's proxies registered before each test and
 * its clock tied to the server's world. One test follows the badge from new to seen to within
 * reach, the other what a shelf offers before and after its clothes are owned.
 */
import { useTestServer } from '@server/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DressSaleProxy, type DressSaleShopRef } from './DressSaleProxy';
import { RPDressSaleCtrl } from './dressSaleCtrl';
import { isClothes } from './saleRules';

const CLOTH = 200068;

const city = useTestServer();

beforeEach(() => {
  const models: ProxyClass[] = [
    ExpireTimerProxy,
    ItemProxy,
    PlayerAppendInfoProxy,
    DynamicActivityProxy,
    DressSaleProxy,
  ];
  for (const type of models) AppFacade.it.registerProxy(type);
  // A getter that reads the world's time at each call, so the client follows when the server's
  // clock moves.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

/**
 * Runs the handler that the badge has for the sale's switch, so that it is judged afresh, then
 * reads the result.
 */
function calls() {
  RPDressSaleCtrl.collect().uiSwitch.get(eOpenRefId.DressSale)!(true);
  return RPMgr.isShow(RPDressSaleCtrl.path);
}

test('the sale calls whoever has not seen it, and then only for clothes that he lacks and can pay for', async () => {
  const { gm } = await city.newPlayer({ [Item.DIAMONDS]: 5000 });
  await gm('reach', eOpenRefId.DressSale);
  await gm('activity', 'sale-tea');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const { re } = DressSaleProxy;
  expect(calls()).toBe(true);
  RPDressSaleCtrl.see(re.info!.activityId);
  // `see` does not hand back its request, so the test waits until the save has taken effect.
  await vi.waitFor(() => expect(calls()).toBe(false));

  await gm('item', Item.DressSaleCost, 9000);
  expect(calls()).toBe(true);
  const clothes = re.getTabRefs().flatMap(({ refId }) => re.getShopRefs(refId));
  // The list was taken before the loop and does not change as pieces come in. Odd refIds are
  // bought and even ones given, so both reasons to drop a piece are tried: its buyCount and its
  // place in the wardrobe.
  for (const { reward, cost, refId } of clothes) {
    if (!cost.includes(`_${Item.DressSaleCost}_`)) continue;
    if (refId % 2) await re.sendBuy(refId, 1);
    else await gm('item', Number(reward.split('_')[1]), 1);
  }
  expect(calls()).toBe(false);
});

test('whoever has all clothes of a shelf finds other things there', async () => {
  const { gm, count } = await city.newPlayer({ [Item.DressSaleCost]: 100 });
  await gm('reach', eOpenRefId.DressSale);
  await gm('activity', 'sale-tea');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const { re } = DressSaleProxy;
  // A function, because the same tab gives other rows once its clothes are owned.
  const shelf = () => re.getShopRefs(re.getTabRefs()[0]!.refId);
  const clothes = shelf();
  expect(clothes.every(isClothes)).toBe(true);
  const cloth = re.info!.getRefs<DressSaleShopRef>('dressSaleShopRef').find(one => one.reward.includes(`_${CLOTH}_`))!;
  // Refused as long as clothes of the shelf are lacking.
  await expect(re.sendBuy(cloth.refId, 1)).rejects.toBeDefined();
  for (const { reward } of clothes) await gm('item', Number(reward.split('_')[1]), 1);
  // The middle is cut from the shelf itself: slice drops the first row and as many at the end as
  // there are clothes. So the cloth must lead and the clothes must close.
  expect(shelf()).toEqual([cloth, ...shelf().slice(1, -clothes.length), ...clothes]);
  await re.sendBuy(cloth.refId, 2);
  expect(count(CLOTH)).toBe(20);
});
