/*
 * Checks jumps from the tables through the function locks to the registered routes, with real
 * tables but a fake tip and a fake target. The setup opens two functions and registers three ways;
 * each test then looks at the result of the jump, the tip shown and the calls of the target.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { AppFacade } from '@/qj/facade/AppFacade';
import { bbLog } from '@/qj/util/LogMgr';
import { FuncOpenProxy } from './FuncOpenProxy';
import { GetWayMgr } from './GetWayMgr';
import { toGo } from './leadTo';
import { OpenMgr } from './OpenMgr';
import { UIHelper } from './UIHelper';

const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
const opened = vi.fn();
const { it: jumps } = GetWayMgr;

beforeAll(() => {
  loadTablesFromDisk();
  AppFacade.it.registerProxy(FuncOpenProxy);
  // Feeds the reply of the list request in by hand, so bag and talent are open without a server
  // while farm stays locked.
  const { fn } = FuncOpenProxy.re.getInitReqFns();
  fn({ refIds: [eOpenRefId.bag, eOpenRefId.talent] });
  for (const way of [eGetWayType.BAG, eGetWayType.FARM, eGetWayType.Huo_Dong_Tou_Fang]) jumps.register(way, opened);
});
// Clears the recorded calls but keeps the fake tip in place. Without it, `lastCall` would still
// hold the tip of an earlier test.
afterEach(() => vi.clearAllMocks());

test('a jump hands over what it was given', () => {
  expect(jumps.pushMediatorOfId(eGetWayType.BAG, 2, undefined, 100002)).toBe(true);
  expect(opened).toHaveBeenCalledWith(2, undefined, 100002);
});

test('a way that belongs to no function needs none to be open', () => {
  expect(jumps.pushMediatorOfIdWithoutArgs(eGetWayType.Huo_Dong_Tou_Fang)).toBe(true);
});

test('where there is nothing for a while, the way is closed and says until when', () => {
  // The registered function reads this variable on each call, so emptying it below opens the way
  // again without a second `register`.
  let pause = '3天后再开';
  jumps.register(eGetWayType.BAG, opened, () => pause);
  expect([jumps.isOpen(eGetWayType.BAG), jumps.pushMediatorOfId(eGetWayType.BAG)]).toEqual([false, false]);
  expect([toGo(eGetWayType.BAG).label, tip.mock.lastCall, opened.mock.calls]).toEqual([pause, [pause], []]);
  pause = '';
  expect([toGo(eGetWayType.BAG).label, jumps.pushMediatorOfId(eGetWayType.BAG)]).toEqual(['前往', true]);
});

test.each([
  ['a locked feature', eGetWayType.FARM, expect.stringMatching(/^角色等级达到\d+级开启$/)],
  ['what no host offers', eGetWayType.TALENT, '功能暂未开放'],
  ['no destination', Number.parseInt('', 10), undefined],
])('%s opens nothing', (_, way, text) => {
  // FARM has a route but stops at its lock; TALENT was given no route in the setup, so it ends at
  // the general text.
  expect(jumps.pushMediatorOfIdWithoutArgs(way)).toBe(false);
  expect([opened.mock.calls.length, tip.mock.lastCall?.[0]]).toEqual([0, text]);
});

test('an unknown way is a fault of the tables', () => {
  const log = vi.spyOn(bbLog, 'error').mockImplementation(() => {});
  expect(jumps.pushMediatorOfIdWithoutArgs(9999)).toBe(false);
  expect(log).toHaveBeenCalledWith('******请策划配置跳转ID（GetAwayRef）****9999');
});

test('what the server has opened is open', () => {
  // `not` was not in the list fed in above, yet it counts as open, because id 0 needs no entry.
  expect([eOpenRefId.not, eOpenRefId.bag, eOpenRefId.farm].map(id => OpenMgr.it.checkOpenId(id))).toEqual([
    true,
    true,
    false,
  ]);
  expect(OpenMgr.it.checkOpen(eOpenRefId.bag)).toBe('');
});
