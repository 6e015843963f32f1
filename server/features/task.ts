import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { AchievementTaskRefMgr } from '@/data/ref/AchievementTaskRefMgr';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { DailyTaskRefMgr } from '@/data/ref/DailyTaskRefMgr';
import { MainTaskRefMgr } from '@/data/ref/MainTaskRefMgr';
import { onChange, onLogin } from '../changes';
import { ofToday, onDay } from '../days';
import { remembered } from '../engine/Remembered';
import { FOR_ALL, feature } from '../feature';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat, type Stats, tally } from '../stats';

const { dailyType, achievementType, mainType } = net.CmdTaskType;
const { Accepted, Achieved, Finished } = net.TaskState;

const state = {
  /** What was done and claimed today. */
  today: ofToday({ done: {} as Partial<Stats>, claimed: [] as number[], gifts: [] as number[] }),
  /** How many steps of each achievement were claimed. */
  achievements: {} as Record<number, number>,
  achievementGifts: [] as number[],
  /** The main tasks that are done, or that the player did not want. */
  mainTasks: [] as number[],
  /** He is catching up with main tasks that were added before his current one. */
  sweeping: false,
  /** He has not said yet whether he wants to. */
  sweepTaskFlag: false,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

onDay('task', player => {
  player.hold(eCURRENCY_INITIAL_TYPE.DAILY_POINT, 0);
});

function noteVisit(one: Player) {
  if (!one.today.done.loginDays) tally(one, 'loginDays');
}

onLogin(noteVisit);
onDay('visit', player => {
  if (player.session?.socket) noteVisit(player);
});

onStat((player, stat, _, rise) => {
  const { done } = player.today;
  done[stat] = (done[stat] ?? 0) + rise;
});

type Described = ReturnType<typeof describeTask>;

/** Tasks of another feature: how far a player is with each, and what a claimed one gives. */
interface Tasks {
  list(player: Player): Described[];
  claim(player: Player, taskRefId: number): string;
}

const added = new Map<net.CmdTaskType, Tasks>();
export const addTasks = (type: net.CmdTaskType, { list, claim }: Tasks) =>
  added.set(type, { list: remembered(list), claim });

export function describeTask(
  type: net.CmdTaskType,
  taskRefId: number,
  reached: number,
  goal: number,
  claimed: boolean,
) {
  const state = claimed ? Finished : reached < goal ? Accepted : Achieved;
  return { type, taskRefId, state, progress: Math.min(reached, goal), extInfo: '' };
}

const dailyTasks = ({ today }: Player) =>
  DailyTaskRefMgr.it
    .getAllRefs()
    .map(({ id, stat, count }) =>
      describeTask(dailyType, id, today.done[stat as keyof Stats] ?? 0, count, today.claimed.includes(id)),
    );

/** The current step of each achievement that has begun, after the one that was claimed last. */
const achievements = (player: Player) =>
  AchievementTaskRefMgr.it.categories.flatMap(steps => {
    const { sort, stat } = steps[0]!;
    const reached = countOf(player, stat as keyof Stats);
    const claimed = player.achievements[sort] ?? 0;
    const from = Math.max(claimed - 1, 0);
    return steps
      .slice(from, reached ? claimed + 1 : 0)
      .map(({ id, count }, i) => describeTask(achievementType, id, reached, count, from + i < claimed));
  });

/** A step of an achievement, and all behind it that are earned as well: they want no taps of their own. */
function earnedSteps(player: Player, stepId: number) {
  const steps = AchievementTaskRefMgr.it.categories.find(steps => steps.some(({ id }) => id === stepId))!;
  const { sort, stat } = steps[0]!;
  const reached = countOf(player, stat as keyof Stats);
  return steps
    .slice(player.achievements[sort] ?? 0)
    .filter(({ count }) => count <= reached)
    .map(({ id }) => id);
}

/** The main tasks up to the last one that is done, and those that follow. */
function splitMainTasks({ mainTasks }: Player) {
  const rows = MainTaskRefMgr.it.getAllRefs();
  const done = new Set(mainTasks);
  const next = rows.findLastIndex(({ id }) => done.has(id)) + 1;
  return { leftOut: rows.slice(0, next).filter(({ id }) => !done.has(id)), ahead: rows.slice(next) };
}

export const currentMainTask = remembered((player: Player) => {
  const { leftOut, ahead } = splitMainTasks(player);
  return (player.sweeping && leftOut[0]) || ahead[0];
});

/** The main task that was claimed last, and the current one. */
function mainTasks(player: Player) {
  const current = currentMainTask(player);
  const last = MainTaskRefMgr.it.getMainTaskRefById(player.mainTasks.at(-1)!);
  return [last, current].flatMap(row => {
    if (!row) return [];
    const { type, target } = row.finishCondition;
    return [describeTask(mainType, row.id, countOf(player, type as keyof Stats), target, row === last)];
  });
}

const tasksOf = remembered((player: Player) => [
  ...dailyTasks(player),
  ...achievements(player),
  ...mainTasks(player),
  ...[...added.values()].flatMap(tasks => tasks.list(player)),
]);

const isSame = (task: Described, other?: Described) =>
  task.taskRefId === other?.taskRefId &&
  task.type === other.type &&
  task.state === other.state &&
  task.progress === other.progress;

/** Tells the client of every task that a change has moved. */
onChange(tasksOf, (player, tasks, before) => {
  // Most stand where they stood.
  const taskInfo = tasks.filter((task, i) => !isSame(task, before[i]) && !before.some(known => isSame(task, known)));
  if (taskInfo.length) player.push(CmdCode.TaskInfoVobc, { taskInfo });
});

/** Notes that a task is paid, and gives its reward cell. */
const CLAIMS: Record<number, (player: Player, taskRefId: number) => string> = {
  [dailyType](player, id) {
    player.today.claimed.push(id);
    return DailyTaskRefMgr.it.getDailyTaskRefById(id)!.reward;
  },
  [achievementType](player, id) {
    const { sort, reward } = AchievementTaskRefMgr.it.getAchievementTaskRefById(id)!;
    player.achievements[sort] = (player.achievements[sort] ?? 0) + 1;
    return reward;
  },
  [mainType](player, id) {
    player.mainTasks.push(id);
    player.sweeping &&= splitMainTasks(player).leftOut.length > 0;
    return MainTaskRefMgr.it.getMainTaskRefById(id)!.reward;
  },
};

const giftsOf = ({ today, achievementGifts }: Player): Record<number, number[]> => ({
  [dailyType]: today.gifts,
  [achievementType]: achievementGifts,
});

export const task = feature(FOR_ALL, state, {
  TaskInfoList(player, { type: wanted }) {
    player.sweepTaskFlag = !player.sweeping && splitMainTasks(player).leftOut.length > 0;
    const isWanted = ({ type }: { type: number }) => !wanted.length || wanted.includes(type);
    return {
      taskInfo: tasksOf(player).filter(isWanted),
      activeRewardInfo: Object.entries(giftsOf(player))
        .map(([type, activeRewardRefId]) => ({ type: Number(type), activeRewardRefId }))
        .filter(isWanted),
      completedIds: player.mainTasks,
    };
  },

  TaskReward(player, { type, taskRefId }) {
    const task = tasksOf(player).find(task => task.type === type && task.taskRefId === taskRefId);
    if (task?.state === Finished) refuse(ResultCode.alreadyTaken);
    if (task?.state !== Achieved) refuse(ResultCode.notCollected);
    const claim = CLAIMS[type] ?? added.get(type)!.claim;
    const paid = type === achievementType ? earnedSteps(player, taskRefId) : [taskRefId];
    return { type, taskRefId: paid, reward: paid.flatMap(id => player.grant(claim(player, id))) };
  },

  TaskActiveReward(player, { type, activeRewardRefId }) {
    const claimed = giftsOf(player)[type] ?? refuse(ResultCode.badRequest);
    const row = ActiveRewardRefMgr.it.getActiveRewardRefById(activeRewardRefId);
    if (row?.type !== type) refuse(ResultCode.badRequest);
    if (claimed.includes(activeRewardRefId)) refuse(ResultCode.alreadyTaken);
    const [points] = toItems([row.needActive]);
    if (player.count(points!.itemRefId) < points!.count) refuse(ResultCode.notCollected);
    claimed.push(activeRewardRefId);
    return { activeRewardInfo: { type, activeRewardRefId: claimed }, reward: player.grant(row.reward) };
  },

  TaskMainSweep(player, { sweep }) {
    const { leftOut } = splitMainTasks(player);
    player.sweepTaskFlag = false;
    player.sweeping = sweep && leftOut.length > 0;
    // Put before the others, so that the last one is still the last one done.
    if (!sweep) player.mainTasks.unshift(...leftOut.map(({ id }) => id));
    return { sweep, newTask: mainTasks(player).find(({ state }) => state !== Finished) };
  },
});
