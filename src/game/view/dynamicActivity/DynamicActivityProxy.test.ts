import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { DynamicActivityState } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BaseActivityMediator } from './BaseActivityMediator';
import { DynamicActivityProxy } from './DynamicActivityProxy';

const { Flop } = net.CmdEnumActivityType;
const { going, rewarding, closed } = DynamicActivityState;
const city = useTestServer();
const gm = (...arg: string[]) => NetClient.it.send(CmdCode.GMCommand, { command: 'push', arg });

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
});

const times = (start: number, end: number, awardEnd = end) => ({
  openTime: start,
  startTime: start,
  endTime: end,
  awardStartTime: end,
  awardEndTime: awardEnd,
  closeTime: awardEnd,
});

const describe = (activityId: string, when: ReturnType<typeof times>) => {
  const texts = { activityName: activityId, title: '', description: '', extJsons: '{}' };
  return JSON.stringify({
    dynamicActivityInfo: { activityId, activityType: Flop, order: 0, isOpen: true, ...texts, ...when },
  });
};

test('an activity runs, is claimed, and is over to the millisecond', async () => {
  await city.newPlayer();
  const start = city.clock.now;
  await gm('DynamicActivityAddOrUpdateBc', describe('a', times(start, start + 1000, start + 1500)));
  await gm('DynamicActivityAddOrUpdateBc', describe('b', times(start, start + 1000)));
  const phases = [0, 999, 1000, 1499, 1500].map(passed => {
    city.clock.now = start + passed;
    const states = ['a', 'b'].map(id => DynamicActivityProxy.re.getActivityStateByActivityId(id));
    return states.map(({ state, leftTime }) => [state, leftTime]);
  });
  expect(phases).toEqual([
    [
      [going, 1000],
      [going, 1000],
    ],
    [
      [going, 1],
      [going, 1],
    ],
    [
      [rewarding, 500],
      [closed, 0],
    ],
    [
      [rewarding, 1],
      [closed, 0],
    ],
    [
      [closed, 0],
      [closed, 0],
    ],
  ]);
  await gm('DynamicActivityDeleteBc', '{"activityId":"a"}');
  expect(DynamicActivityProxy.re.getActivityVOs(Flop).map(({ activityId }) => activityId)).toEqual(['b']);
});

class Board extends BaseActivityMediator {
  static readonly NAME = 'Board';
  protected override readonly goneText = '收摊了';

  init() {
    this.setViewComponent(new View());
  }

  getActivityType() {
    return Flop;
  }
}

test('the screen of an activity is open only while that is there', async () => {
  const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  await city.newPlayer();
  const views = () => ViewMgr.it.views.length;
  const open = async () => {
    await gm('DynamicActivityAddOrUpdateBc', describe('c', times(city.clock.now, city.clock.now + 1000)));
    await ViewMgr.it.push(Board);
    expect(views()).toBe(1);
  };
  await open();
  await gm('DynamicActivityDeleteBc', '{"activityId":"c"}');
  expect(views()).toBe(0);
  await ViewMgr.it.push(Board);
  expect(views()).toBe(0);
  await open();
  // The next one begins when this one ends.
  await gm('DynamicActivityAddOrUpdateBc', describe('d', times(city.clock.now + 1000, city.clock.now + 2000)));
  city.clock.now += 1000;
  await vi.waitFor(() => expect(views()).toBe(0), 3000);
  expect(tip.mock.calls).toEqual([['收摊了'], ['收摊了'], ['收摊了']]);
});
