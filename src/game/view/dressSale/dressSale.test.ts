import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DressSaleProxy } from './DressSaleProxy';
import { RPDressSaleCtrl } from './dressSaleCtrl';

const city = useTestServer();

beforeAll(() => {
  const models: ProxyClass[] = [
    ExpireTimerProxy,
    ItemProxy,
    PlayerAppendInfoProxy,
    DynamicActivityProxy,
    DressSaleProxy,
  ];
  for (const type of models) AppFacade.it.registerProxy(type);
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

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
  await vi.waitFor(() => expect(calls()).toBe(false));

  await gm('item', Item.DressSaleCost, 9000);
  expect(calls()).toBe(true);
  const clothes = re.getTabRefs().flatMap(({ refId }) => re.getShopRefs(refId));
  for (const { reward, cost, refId } of clothes) {
    if (!cost.includes(`_${Item.DressSaleCost}_`)) continue;
    if (refId % 2) await re.sendBuy(refId, 1);
    else await gm('item', Number(reward.split('_')[1]), 1);
  }
  expect(calls()).toBe(false);
});
