/*
 * Plays the climbing activity through the client's proxies against a test server, and checks what
 * follows from its state: the badge, and which activity the city names as its main one. Talent
 * power, open ways and the announced list are mocked, while passes and the chest claim go through
 * ClimbingProxy.
 */
import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ClimbingProxy } from './ClimbingProxy';
import { climbingCtrl } from './climbingCtrl';

const { Climbing, EasyPassActivity } = net.CmdEnumActivityType;
const city = useTestServer();
const { gm } = city;

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, ItemProxy, DynamicActivityProxy, ClimbingProxy, MainCityRollingProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // The client reads the test server's world clock, so both sides agree on the time.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
  vi.spyOn(FightUtil, 'getTotalTalentPower').mockReturnValue(1000);
  vi.spyOn(GetWayMgr.it, 'isOpen').mockReturnValue(true);
});

test('the mountain calls whoever was never there, and keeps the large card as long as it owes him a chest', async () => {
  await city.newPlayer();
  await gm('reach', eOpenRefId.Climbing);
  await gm('activity', 'climbing');
  const { re } = DynamicActivityProxy;
  await re.sendGetDynamicActivityInfo();
  const { info } = ClimbingProxy.re.getClimbingVO()!;
  // Switches the badge's condition on by hand, as the city screen that shows it is not built here.
  climbingCtrl.collect().uiSwitch.get(eOpenRefId.Climbing)!(true);
  expect(RPMgr.isShow(activityBadge(info))).toBe(true);

  for (let i = 0; i < 2; i++) await ClimbingProxy.re.sendPass(info.activityId);
  await gm('days', 6);
  await re.sendGetDynamicActivityInfo();
  // A function, so that the main activity is read again after the chest is claimed.
  const main = () => MainCityRollingProxy.re.mainActivity!.activityType;
  // Holds the announced list to these two types, so that only they compete for the large card.
  vi.spyOn(re, 'announced', 'get').mockReturnValue(
    [Climbing, EasyPassActivity].flatMap(type => re.getActivityVOs(type)),
  );
  expect(main()).toBe(Climbing);
  await ClimbingProxy.re.sendChest(info.activityId);
  expect(main()).toBe(EasyPassActivity);
});
