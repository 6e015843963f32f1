/*
 * Leads a player from one identity to the next and pays the salary of the one he has. The tasks
 * shown are those of the next identity. Claiming one puts its id into identityTasks, and
 * IdentityUp asks that the whole list be there before it raises identityRefId and empties the
 * list. The salary hangs on dailyReward alone, which the day's handler lowers again.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { PlayerIdentityRefTaskMgr } from '@/data/ref/PlayerIdentityRefTaskMgr';
import { onDay } from '../days';
import { type Door, FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, type Stats } from '../stats';
import { addTasks, describeTask } from './task';

const { identityTask } = net.CmdTaskType;

const state = {
  /** Tasks before the next promotion whose reward was taken. */
  identityTasks: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * The tasks stand under the identity they lead to: with identity 3 they are those of 4.
 */
const tasksOf = ({ identityRefId }: Player) => PlayerIdentityRefTaskMgr.it.getRefsOf(identityRefId + 1);

addTasks(identityTask, {
  list: player =>
    tasksOf(player).map(({ id, stat, count }) =>
      describeTask(identityTask, id, countOf(player, stat as keyof Stats), count, player.identityTasks.includes(id)),
    ),
  // Remembers the id, which list then shows as taken, and returns the reward without granting it
  // here.
  claim(player, id) {
    player.identityTasks.push(id);
    return PlayerIdentityRefTaskMgr.it.getPlayerIdentityRefTaskById(id)!.reward;
  },
});

onDay('identity', player => {
  player.dailyReward = false;
});

const door: Door = {
  ...FOR_ALL,
  others: { IdentityDailyReward: eOpenRefId.industryDayReward, IdentityUp: eOpenRefId.industryLevel },
};

export const identity = feature(door, state, {
  IdentityUp(player) {
    const next = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId + 1);
    // An empty list of tasks counts as done, so the missing next row has to be tested as well: it
    // is what stops a player at the top.
    const isDone = tasksOf(player).every(({ id }) => player.identityTasks.includes(id));
    if (!next || !isDone) refuse(ResultCode.notCollected);
    player.identityRefId = next.refId;
    // The old ids are of no more use, since tasksOf now reads the tasks of the following identity.
    player.identityTasks = [];
    return { newIdentityRefId: next.refId, reward: player.grant(next.reward) };
  },

  IdentityDailyReward(player) {
    if (player.dailyReward) refuse(ResultCode.alreadyTaken);
    player.dailyReward = true;
    return { reward: player.grant(PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId)!.salary) };
  },
});
