/*
 * Checks the activity proxy, the screens built on it and the ways to items against the project's
 * test server. Client time is replaced by the server's clock, so setting `city.clock.now` moves
 * both. Some tests push made-up activities to the client, others move the clock to a planned run
 * and ask the server for its list. The singletons are shared by all tests here, while each test
 * makes a new player.
 */
import { CmdCode, net } from '@gen/net';
import { lastRun, nextRun, PLANS, type Plan } from '@server/activities';
import { tally } from '@server/stats';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { DynamicActivityState } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { View } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { getGoals, hasReward } from './activityRewards';
import { BaseActivityMediator } from './BaseActivityMediator';
import { DynamicActivityProxy } from './DynamicActivityProxy';

const { Flop } = net.CmdEnumActivityType;
const { going, rewarding, closed } = DynamicActivityState;
const DAY = TimerUtils.oneDayMilliseconds;
const city = useTestServer({ level: 30 });
const push = (...message: string[]) => city.gm('push', ...message);

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, DynamicActivityProxy, ItemProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
});

/**
 * Claiming starts where the activity ends. Left at its default, `awardEnd` equals `end`, and there
 * is no time to claim at all.
 */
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
  await push('DynamicActivityAddOrUpdateBc', describe('a', times(start, start + 1000, start + 1500)));
  await push('DynamicActivityAddOrUpdateBc', describe('b', times(start, start + 1000)));
  // Looks at the edges from both sides. At 1000 the first activity turns to claiming with 500
  // left, while the second, which has no time to claim, is closed; so an end belongs to the phase
  // after it.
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
  await push('DynamicActivityDeleteBc', '{"activityId":"a"}');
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
    await push('DynamicActivityAddOrUpdateBc', describe('c', times(city.clock.now, city.clock.now + 1000)));
    await ViewMgr.it.push(Board);
    expect(views()).toBe(1);
  };
  await open();
  await push('DynamicActivityDeleteBc', '{"activityId":"c"}');
  expect(views()).toBe(0);
  await ViewMgr.it.push(Board);
  expect(views()).toBe(0);
  await open();
  // The next one begins when this one ends.
  await push('DynamicActivityAddOrUpdateBc', describe('d', times(city.clock.now + 1000, city.clock.now + 2000)));
  // Now `c` is over and `d` runs. The screen fixed its id when it opened, so it closes and does
  // not pass on to `d`, though both are of one kind.
  city.clock.now += 1000;
  // No message announces this end, so the test polls for up to 3 seconds of real time.
  await vi.waitFor(() => expect(views()).toBe(0), 3000);
  // One notice for the deletion, one for the attempt to open without an activity, one for the end
  // by time.
  expect(tip.mock.calls).toEqual([['收摊了'], ['收摊了'], ['收摊了']]);
});

test('of two of a kind a screen shows the one for which it was opened', async () => {
  await city.newPlayer();
  for (const id of ['left', 'right']) {
    await push('DynamicActivityAddOrUpdateBc', describe(id, times(city.clock.now, city.clock.now + 1000)));
  }
  // Opening both, in the reverse order of their arrival, shows that the id decides and not the
  // place in the list.
  for (const id of ['right', 'left']) {
    await ViewMgr.it.push(Board, id);
    expect(ViewMgr.it.getMediator<Board>(Board.NAME)!.getActivityId()).toBe(id);
  }
  ViewMgr.it.getMediator<Board>(Board.NAME)!.destroy();
});

test('who looks for an activity that is not there reads when it comes', async () => {
  await city.newPlayer();
  const { Flop: flop, sevenDayActivity } = net.CmdEnumActivityType;
  const plan = PLANS.find(({ type }) => type === flop)!;
  const { startTime, closeTime } = nextRun(plan, city.clock.now);
  const pauses: string[] = [];
  // Two and a half days ahead count as 3, one millisecond as 1, which reads as tomorrow. From the
  // start up to the last millisecond before closing there is no pause, and at closing the days to
  // the next run are told.
  for (const time of [startTime - 2.5 * DAY, startTime - 1, startTime, closeTime - 1, closeTime]) {
    city.clock.now = time;
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    // One of its ways is known to the calendar, the others lead to the same screen.
    const [own, other] = [plan.way, 0].map(way => DynamicActivityProxy.re.getPause(way, [flop]));
    expect(other).toBe(own);
    pauses.push(own!);
  }
  expect(pauses).toEqual(['3天后再开', '明天再开', '', '', expect.stringMatching(/^\d+天后再开$/)]);
  // The first week of a player comes once.
  expect(DynamicActivityProxy.re.getPause(0, [sevenDayActivity])).toBe('已结束');
});

test('an item says when an activity that has it is there, not just one of its kind', async () => {
  // Loading the routes files runs them, which registers the ways that `opensAt` is asked about
  // below.
  import.meta.glob('/src/game/view/*/routes.ts', { eager: true });
  vi.spyOn(OpenMgr.it, 'opensAt').mockReturnValue('');
  await city.newPlayer();
  // All numbers of a plan as separate texts, so that `includes` compares whole numbers: item 12 is
  // not found in 120.
  const things = new Map(PLANS.map(plan => [plan, `${plan.points},${JSON.stringify(plan.tables)}`.split(/\D+/)]));
  const fnOf = (way: number) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
  // A way that no plan names takes the kind of a plan whose way jumps to the same class; a way
  // with neither has no kind, and the check on `having` passes over it.
  const kindOf = (way: number) =>
    (PLANS.find(plan => plan.way === way) ?? PLANS.find(plan => fnOf(plan.way) === fnOf(way)))?.type;
  const daysTo = (plan: Plan, now: number) =>
    now < lastRun(plan, now).closeTime ? 0 : Math.ceil((nextRun(plan, now).startTime - now) / DAY);
  // 3天后再开 gives 3, 明天再开 becomes 1再开 and gives 1, and an empty text gives NaN and so 0.
  const daysTold = (way: number) => Number.parseInt(GetWayMgr.it.opensAt(way).replace('明天', '1'), 10) || 0;
  const wrong = new Set<string>();
  for (let month = 0; month < 12; month++) {
    city.clock.now += 30 * DAY;
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    for (const { refId, name, obtain } of ItemRefMgr.it.getItemRefs()) {
      // Cells that are no number, or 0, become an empty array, which `flatMap` drops.
      const ways = obtain.split(',').flatMap(cell => Number.parseInt(cell, 10) || []);
      for (const kind of new Set(ways.map(kindOf))) {
        const having = PLANS.filter(plan => plan.type === kind && things.get(plan)!.includes(`${refId}`));
        // With several ways or plans of one kind the soonest counts, on both sides of the
        // comparison.
        const told = Math.min(...ways.filter(way => kindOf(way) === kind).map(daysTold));
        const days = Math.min(...having.map(plan => daysTo(plan, city.clock.now)));
        if (having.length && told !== days) wrong.add(`${name}: ${told}, not ${days}`);
      }
    }
  }
  expect([...wrong]).toEqual([]);
});

test('one request tells how far the player is in all activities, and what waits for him there', async () => {
  const player = await city.newPlayer();
  const spring = PLANS.find(({ key }) => key === 'spring')!;
  city.clock.now = nextRun(spring, city.clock.now).startTime;
  let { re } = DynamicActivityProxy;
  const feast = () => re.getActivityVO(net.CmdEnumActivityType.ClothingActivity)!;
  const loggedIn = () => getGoals(feast(), 'normalClothingTaskRef')[0]!;
  const login = async () => {
    // A fresh proxy stands for a new login: it has to learn everything from the one request. `re`
    // is assigned anew, and `feast` reads it at each call.
    re = AppFacade.it.registerProxy(DynamicActivityProxy);
    const sent = vi.spyOn(NetClient.it, 'send');
    await re.sendGetDynamicActivityInfo();
    expect(sent).toHaveBeenCalledTimes(1);
    sent.mockRestore();
  };
  await login();
  const { progress } = loggedIn();
  expect(hasReward(feast(), 'normalClothingTaskRef')).toBe(false);
  // What is free waits until it is taken, and again on the next day.
  expect(hasReward(feast(), 'normalClothingGiftRef')).toBe(true);
  const { activityId } = feast();
  await NetClient.it.send(CmdCode.NormalClothingDirectBuy, { activityId, refId: 1 });
  expect(hasReward(feast(), 'normalClothingGiftRef')).toBe(false);
  city.server.world.change(player.saved, () => tally(player.saved, 'loginDays', 3));
  await login();
  expect([progress, loggedIn().progress]).toEqual([1, 3]);
  expect(hasReward(feast(), 'normalClothingTaskRef')).toBe(true);
  // No request follows: the client works out from the clock that the free gift waits again.
  city.clock.now += TimerUtils.oneDayMilliseconds;
  expect(hasReward(feast(), 'normalClothingGiftRef')).toBe(true);
});

test('whoever has the clothes that a goal brings sees what he gets instead', async () => {
  await city.newPlayer();
  await city.gm('activity', 'pagoda');
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const info = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.GlazedPagoda)!;
  // Worked out anew at each call, as the reward depends on what the player has by then; the first
  // reading must come before the clothes are given.
  const top = () => getGoals(info, 'glazedPagodaFloorRef').at(-1)!.ref;
  const { reward, instead } = top();
  for (const suit of reward.split(',')) await city.gm('item', suit.split('_')[1]!, '1');
  expect(top().reward).toBe(instead);
});
