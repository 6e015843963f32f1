/*
 * Plays through tasks with the client's own proxies against a test server and compares what the
 * proxies show with what the player has there. Most tests start with enter, which gives them a new
 * player and a loaded task list. Refusals show up in tips, whose texts and order are part of the
 * expectations. Where playing would take long, the saved player is changed directly inside
 * world.change. The last test needs no player and examines the task table itself.
 */
import { CmdCode, net } from '@gen/net';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { MainTaskRefMgr } from '@/data/ref/MainTaskRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { doTask } from '@/game/view/task/doTask';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { taskCtrlFn } from '@/game/view/task/taskCtrlFn';
import type { ClickEvent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { reach, type Stats, tally } from '../stats';
import { tips, useTestServer } from '../testing';

const { dailyType, achievementType, mainType } = net.CmdTaskType;
const { Accepted, Achieved, Finished } = net.TaskState;
const { ACHIEVEMENT_POINT, DAILY_POINT, DIAMONDS, DOLLAR } = eCURRENCY_INITIAL_TYPE;
const DAY = 24 * 3600_000;
const LOGIN = 1;
const HIRE = 2;

const city = useTestServer();

// Registering happens once for the whole run; enter renews the proxies for each player.
beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, TaskProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

/** A player at whom the proxies look. */
async function enter(items?: Record<number, number>) {
  // Renewed before the player is made, so nothing from the test before remains in the proxies.
  AppFacade.it.renewProxies();
  const me = await city.newPlayer(items);
  // Loads the list, as stateOf and getTaskInfo read what the proxy holds.
  await TaskProxy.re.sendTaskInfoList();
  return me;
}

/**
 * A request sent after the others, awaited to let those before it be answered. Tests need it after
 * calls they don't await, above all those that end in a refusal.
 */
const settled = () => NetClient.it.send(CmdCode.HeartBeat);
/**
 * Gives undefined for a task that the proxy doesn't know, which the achievement test relies on.
 */
const stateOf = (type: net.CmdTaskType, id: number) => TaskProxy.re.getTaskInfo(type, id)?.state;

const openShop = (buildingRefId = 1) => NetClient.it.send(CmdCode.UnlockIndustry, { buildingRefId });
const hire = (count: number) => NetClient.it.send(CmdCode.IndustryRecruitment, { buildingRefId: 1, count });

test('a task is paid once, however fast one taps, and not before it is done', async () => {
  const me = await enter({ [DOLLAR]: 1e6 });
  await openShop();
  await hire(9);
  // Claimed at 9 of 10, so the refusal is expected and the progress must stay at 9.
  TaskProxy.re.taskReward(dailyType, HIRE);
  await settled();
  expect([tips, TaskProxy.re.getTaskInfo(dailyType, HIRE)?.progress]).toEqual([['未达到领取条件'], 9]);
  await hire(1);
  expect([stateOf(dailyType, HIRE), TaskProxy.re.hasReward(dailyType)]).toEqual([Achieved, true]);
  // Sent past the proxy and without waiting, so that three claims are under way together. One is
  // paid and two are refused.
  for (let tap = 0; tap < 3; tap++) NetClient.it.send(CmdCode.TaskReward, { type: dailyType, taskRefId: HIRE });
  await settled();
  // The first tip belongs to the claim that came too early and is skipped.
  expect(tips.slice(1)).toEqual(['已领取奖励', '已领取奖励']);
  // 50 points are one payment; three would have made 150.
  expect([stateOf(dailyType, HIRE), me.count(DAILY_POINT)]).toEqual([Finished, 50]);
});

test('a new day brings its tasks again, without what was left from the day before', async () => {
  const me = await enter({ [DOLLAR]: 1e6 });
  await openShop();
  await hire(10);
  await TaskProxy.re.taskReward(dailyType, LOGIN);
  expect(me.count(DAILY_POINT)).toBe(30);
  // The server's day changes while the proxy still holds yesterday's list, in which hiring was
  // achieved. The claim below must therefore be refused by the server.
  city.clock.now += DAY;
  TaskProxy.re.taskReward(dailyType, HIRE);
  await settled();
  expect(tips).toEqual(['未达到领取条件']);
  await TaskProxy.re.sendTaskInfoList(dailyType);
  expect([stateOf(dailyType, LOGIN), stateOf(dailyType, HIRE)]).toEqual([Achieved, Accepted]);
  // The 30 points from the day before are gone, and the login task can be claimed again.
  expect(me.count(DAILY_POINT)).toBe(0);
  await hire(1);
  // Counts from the new day: 1, not 11.
  expect(TaskProxy.re.getTaskInfo(dailyType, HIRE)?.progress).toBe(1);
});

test('an achievement goes on with its next step; one tap claims all that are earned, and the last one ends it', async () => {
  const me = await enter();
  // Steps of one chain: the first, the one after it and the last.
  const [first, second, last] = [30901, 30902, 30910] as const;
  expect(stateOf(achievementType, first)).toBeUndefined();
  // Changes the count on the server without a command from the client; settled then gives the news
  // time to arrive.
  city.server.world.change(me.saved, () => tally(me.saved, 'talentStar', 1));
  await settled();
  await TaskProxy.re.taskReward(achievementType, first);
  expect([stateOf(achievementType, first), stateOf(achievementType, second)]).toEqual([Finished, Accepted]);
  city.server.world.change(me.saved, () => tally(me.saved, 'talentStar', 20));
  await settled();
  // A tap on the second step. The event is a bare object with a target, which is enough for doTask
  // here.
  await doTask(TaskProxy.re.getTaskInfo(achievementType, second), '', { target: {} } as ClickEvent);
  // The second and the last are both finished after one tap, so the steps in between were claimed
  // along with them.
  expect([stateOf(achievementType, second), stateOf(achievementType, last)]).toEqual([Finished, Finished]);
  TaskProxy.re.taskReward(achievementType, last);
  await settled();
  expect(tips).toEqual(['已领取奖励']);
});

test('gifts wait for their points and are given once; each kind of task has its own', async () => {
  // 99 points are enough for the first daily gift, but not for the second.
  const me = await enter({ [DAILY_POINT]: 99, [ACHIEVEMENT_POINT]: 400 });
  const take = (type: net.CmdTaskType, id: number) => TaskProxy.re.sendTaskActiveReward(type, id);
  await take(dailyType, 1);
  // Four refusals in this order: gift 1 is already taken, 2 lacks points, 101 belongs to the
  // achievements and 999 doesn't exist.
  for (const id of [1, 2, 101, 999]) take(dailyType, id);
  await settled();
  expect(tips).toEqual(['已领取奖励', '未达到领取条件', '操作无效，请重试', '操作无效，请重试']);
  await take(achievementType, 101);
  expect(me.count(DIAMONDS)).toBe(80);
  // Gifts need points without using them up, so both counts are unchanged.
  expect([me.count(DAILY_POINT), me.count(ACHIEVEMENT_POINT)]).toEqual([99, 400]);
});

test('main tasks come one after the other; those added later are done if the player wants to', async () => {
  const me = await enter();
  const current = () => TaskProxy.re.getFirstMainTask()?.taskRefId;
  await openShop();
  // Task 4 isn't the current one, and its claim leaves the single tip expected below.
  TaskProxy.re.taskReward(mainType, 4);
  await TaskProxy.re.taskReward(mainType, 1);
  expect([current(), tips]).toEqual([2, ['未达到领取条件']]);
  await hire(2);
  // Read before the claim, so the difference further down is the reward alone.
  const coins = me.count(DOLLAR);
  const { reward } = await TaskProxy.re.taskReward(mainType, 2);
  // What it pays is what it says: a while of the city's income, as coins.
  GlobalData.player = Object.assign(new Player(), { makeMoneySpeed: me.saved.makeMoneySpeed });
  // The text of the reward is turned into items with the income of GlobalData.player, which
  // therefore has to be set first.
  const [said] = ItemUtils.design2itemList(MainTaskRefMgr.it.getMainTaskRefById(2)!.reward);
  expect([reward[0]!.itemRefId, reward[0]!.count]).toEqual([DOLLAR, said!.count]);
  // 40 times the income: at a speed of 100 that would be 4000 coins.
  expect(me.count(DOLLAR)).toBe(coins + 40 * me.saved.makeMoneySpeed);

  // Replaces the list of finished tasks on the server and loads the tasks anew, so that current
  // sees the result.
  const skipTo = async (done: number[]) => {
    city.server.world.change(me.saved, () => Object.assign(me.saved, { mainTasks: done }));
    await TaskProxy.re.sendTaskInfoList();
  };
  // 2 and 3 are open behind a finished 4, as if they had been added later. The player stands at 5
  // and is asked whether he wants to do them.
  await skipTo([1, 4]);
  expect([current(), me.saved]).toMatchObject([5, { sweepTaskFlag: true }]);
  // Yes leads back to the oldest open task, 2; the no further down drops 3 and returns to 5.
  await TaskProxy.re.taskMainSweep(true);
  expect([current(), me.saved]).toMatchObject([2, { sweepTaskFlag: false }]);
  await hire(2);
  await TaskProxy.re.taskReward(mainType, 2);
  expect(current()).toBe(3);
  await TaskProxy.re.taskMainSweep(false);
  expect(current()).toBe(5);

  const rows = MainTaskRefMgr.it.getAllRefs();
  const { id, finishCondition } = rows.at(-1)!;
  // All but the last are marked as done, so claiming the last one must leave no current task.
  await skipTo(rows.slice(0, -1).map(({ id }) => id));
  city.server.world.change(me.saved, () =>
    reach(me.saved, finishCondition.type as keyof Stats, finishCondition.target),
  );
  await TaskProxy.re.taskReward(mainType, id);
  expect([current(), me.saved]).toMatchObject([undefined, { sweepTaskFlag: false }]);
});

test('main tasks that were done before their turn come with the one that held them up', async () => {
  const me = await enter();
  const rows = MainTaskRefMgr.it.getAllRefs();
  // 20 tasks are claimed, and the conditions of the first 30 are met, so ten wait behind each
  // other.
  const [first, behind] = [20, 30];
  city.server.world.change(me.saved, () => {
    me.saved.mainTasks = rows.slice(0, first).map(({ id }) => id);
    for (const { finishCondition } of rows.slice(0, behind)) {
      reach(me.saved, finishCondition.type as keyof Stats, finishCondition.target);
    }
  });
  await TaskProxy.re.sendTaskInfoList();
  // The reward window is replaced by a stub whose calls are counted.
  const shown = vi.spyOn(UIHelper, 'showRewardView').mockReturnValue(undefined as never);
  // Whoever celebrated a moment ago would only see it fly.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000);
  await doTask(TaskProxy.re.getFirstMainTask(), '', { target: {} } as ClickEvent);
  // At least 30, as later tasks may be met by the same numbers.
  expect(me.saved.mainTasks.length).toBeGreaterThanOrEqual(behind);
  // One window for the whole row of rewards, no refusals, and a current task that is not yet done.
  expect([TaskProxy.re.isMainTaskDone, shown.mock.calls.length, tips]).toEqual([false, 1, []]);
});

test('make-money targets are claimed in their order, as far as the income reaches', async () => {
  const me = await enter({ [DOLLAR]: 1e6 });
  const take = () => TaskProxy.re.sendDollarRewardTake();
  // Claimed before there is a shop, so this is the first of the two refusals.
  take();
  await me.gm('level', 3);
  await openShop(3);
  expect(TaskProxy.re.getMoneyProgress()).toBeGreaterThan(5000);
  expect((await take()).refId).toBe(2);
  // The income reaches one target, not the next; this is the second refusal.
  take();
  await settled();
  expect(tips).toEqual(['未达到领取条件', '未达到领取条件']);

  // With 20 targets claimed none is left: the info answers 0, and another claim counts as already
  // taken.
  city.server.world.change(me.saved, () => Object.assign(me.saved, { moneyTargets: 20 }));
  expect((await TaskProxy.re.sendDollarRewardInfo()).refId).toBe(0);
  take();
  await settled();
  expect(tips[2]).toBe('已领取奖励');
});

test('badges of the task screen need the function and something to claim', async () => {
  await enter();
  taskCtrlFn.start();
  const shows = () => RPMgr.isShow(taskCtrlFn.getDailyPath());
  // Badges are updated some time after the change, so the test waits for them instead of asking
  // once.
  await vi.waitFor(() => expect(shows()).toBe(true));
  // Closes this one function and leaves the rewards alone, so the badge has to vanish for that
  // reason.
  vi.spyOn(RPBaseCtrl, 'isOpen').mockImplementation(id => id !== eOpenRefId.achieve);
  taskCtrlFn.throttle();
  await vi.waitFor(() => expect(shows()).toBe(false));
  vi.mocked(RPBaseCtrl.isOpen).mockRestore();
});

test('the chain of main tasks never steps back and always knows the way', () => {
  const reached = new Map<string, number>();
  // The filter also remembers the last target of each type, so it depends on the order of the
  // table. Targets of 10, 20 and 20 would make the third row a fault, as a step must be higher
  // than the one before.
  const faults = MainTaskRefMgr.it.getAllRefs().filter(({ finishCondition: { type, target }, targetLocation }) => {
    const isStep = target > (reached.get(type) ?? 0);
    reached.set(type, target);
    // A row without a known way to its goal is a fault, too.
    return !isStep || !GetAwayRefMgr.it.getGetAwayRefById(Number(targetLocation));
  });
  // Comparing the rows themselves, not their number, names the faulty ones when the test fails.
  expect(faults).toEqual([]);
});
