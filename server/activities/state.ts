import { CmdCode, type net } from '@gen/net';
import { freshProgress, inNameOf, type Progress, shareOf } from '@/game/view/dynamicActivity/activityRules';
import { recall } from '@/qj/util/recall';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onChange } from '../changes';
import { measureAt } from '../contests';
import { begunAnew, ofThisWeek, ofToday, onDay } from '../days';
import { FOR_ALL, feature } from '../feature';
import { hasFunction } from '../features/funcOpen';
import { grow } from '../grow';
import type { Player } from '../Player';
import { GOOD_A_DAY } from '../race/good';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { countOf, onStat, type Stats } from '../stats';
import { type Activity, activitiesOf, comingFor, describe, isRunning, type Plan, plansWith, runsOf } from './index';
import { follow, scoresIn } from './scores';

const MOVING_IN = 60_000;

/** By the id of the activity. Who has done nothing yet has nothing saved. */
const state = { activities: {} as Record<string, Progress & { settled?: boolean }> };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const common: Progress = { ...freshProgress, today: ofToday({}), thisWeek: ofThisWeek({}) };
const kept = new Map<net.CmdEnumActivityType, object>();

export const statesOf = (player: Player) => player.activities;

const freshOf = ({ type }: Activity): Progress => ({ ...common, ...kept.get(type) });

/** Saved states that have all fields by now. */
const grown = new WeakSet<object>();

/** For looking only, also at other players. */
export function seeProgress(player: Player, activity: Activity): Progress {
  const saved = statesOf(player)[activity.activityId];
  if (saved && grown.has(saved)) return saved;
  const fresh = freshOf(activity);
  return grow(activity.isForLife ? { ...fresh, done: doneSoFar(player, activity) } : fresh, saved);
}

const doneSoFar = (player: Player, activity: Activity) =>
  Object.fromEntries([...countedIn(activity)].map(stat => [stat, countOf(player, stat as keyof Stats)]));

export function progressOf(player: Player, activity: Activity) {
  const progress = seeProgress(player, activity);
  statesOf(player)[activity.activityId] = progress;
  grown.add(progress);
  return progress;
}

/**
 * What activities of a kind keep of each player besides what all do. It begins anew with every run, and parts of it with
 * the day or the week. The client always has it: `DynamicActivityProxy.re.getPlayerInfo(activityId)`.
 *
 *     const stateOf = keeps(net.CmdEnumActivityType.Flop, { flipped: [] as number[], free: ofToday({ used: false }) });
 *     stateOf(player, activity).flipped.push(card);
 *
 * `stateOf.read` is for looking only, also at other players.
 */
export function keeps<State extends object>(type: net.CmdEnumActivityType, fresh: State) {
  kept.set(type, fresh);
  return Object.assign((player: Player, activity: Activity) => progressOf(player, activity) as Progress & State, {
    read: (player: Player, activity: Activity) => seeProgress(player, activity) as Progress & State,
  });
}

export function beginDays(player: Player, activity: Activity, days: number) {
  Object.assign(progressOf(player, activity), begunAnew(freshOf(activity), days, player.now));
}

/** How far a figure of the player rose while the activity ran. */
export const riseOf = (player: Player, { activityId }: Activity, stat: string) =>
  statesOf(player)[activityId]?.done?.[stat] ?? 0;

/** Raises a figure in one activity: such as the score that only it knows. */
export function raise(player: Player, activity: Activity, stat: string, rise: number) {
  const { done, today, thisWeek } = progressOf(player, activity);
  for (const counts of [done, today, thisWeek]) counts[stat] = (counts[stat] ?? 0) + rise;
  const { race } = activity;
  if (race?.among === 'guilds' && race.stat === stat && player.guildId) {
    const share = inNameOf(stat, player.guildId);
    done[share] = (done[share] ?? 0) + rise;
  }
  follow(player, activity, one => doneIn(one, activity));
}

const doneIn = (one: Player, { activityId }: Activity) => statesOf(one)[activityId]?.done;

/** What everybody has done in an activity. */
export const scoresOf = (player: Player, activity: Activity) =>
  scoresIn(player, activity, one => doneIn(one, activity));

const takesPart = (player: Player, { fnId }: Activity) => !fnId || hasFunction(player, fnId);

const counted = new WeakMap<Plan['tables'], ReadonlySet<string>>();

/** The figures that its tables name. */
const countedIn = ({ tables }: Plan) =>
  recall(counted, tables, () => {
    const rows: { stat?: string }[] = Object.values(tables).flat();
    return new Set(rows.flatMap(({ stat }) => stat ?? []));
  });

/** What an activity collects is worth nothing in the next one. */
onDay('activityPoints', (player, days) => {
  const lastVisit = TimerUtils.zeroPoint(player.now) - days * TimerUtils.oneDayMilliseconds;
  for (const { points, startTime } of activitiesOf(player)) if (points && startTime > lastVisit) player.hold(points, 0);
});

const ALL = 100;

/** What is much for one is little for another: so stages count by what a good player of his level gains in these days. */
function raiseShare(player: Player, activity: Activity, stat: keyof Stats, value: number) {
  const { done } = progressOf(player, activity);
  const before = value - done[stat]!;
  const good = before * measureAt(GOOD_A_DAY[stat]!, player.level) * activity.runs;
  done[shareOf(stat)] = good > 0 ? Math.min(Math.floor((done[stat]! * ALL) / good), ALL) : ALL;
}

onStat((player, stat, value, rise) => {
  // What a resident brought to the city was not done here.
  if (isResident(player) && player.now - player.registerTime < MOVING_IN) return;
  const plans = plansWith(stat, plan => countedIn(plan).has(stat));
  for (const activity of runsOf(player, plans)) {
    if (!isRunning(player, activity) || !takesPart(player, activity)) continue;
    if (activity.isForLife) progressOf(player, activity).done[stat] = value;
    else raise(player, activity, stat, rise);
    if (activity.race?.isShare) raiseShare(player, activity, stat, value);
  }
});

/** Whom a new level lets in has come today. */
onStat((player, stat) => {
  if (stat !== 'playerLevel' || isResident(player)) return;
  for (const activity of activitiesOf(player)) {
    const isNew = !!activity.fnId && !activity.isForLife && !seeProgress(player, activity).today.loginDays;
    if (isNew && isRunning(player, activity) && countedIn(activity).has('loginDays') && takesPart(player, activity))
      raise(player, activity, 'loginDays', 1);
  }
});

/** Tells the client what a change did to his activities. */
onChange(
  player => Object.entries(statesOf(player)).map(([activityId, state]) => [activityId, JSON.stringify(state)] as const),
  (player, now, before) => {
    const known = new Map(before);
    for (const [activityId, playerExtInfo] of now)
      if (playerExtInfo !== known.get(activityId))
        player.push(CmdCode.PlayerDynamicInfoChangeBc, { activityId, playerExtInfo });
  },
);

const describeState = (player: Player, activity: Activity) => ({
  activityId: activity.activityId,
  playerExtInfo: JSON.stringify(seeProgress(player, activity)),
});

export const activities = feature(FOR_ALL, state, {
  GetDynamicActivityInfo(player) {
    const all = activitiesOf(player);
    return {
      dynamicActivityInfo: all.map(describe),
      playerInfo: all.map(one => describeState(player, one)),
      coming: comingFor(player),
    };
  },

  GetPlayerDynamicActivityInfo(player, { activityId }) {
    const activity = activitiesOf(player).find(one => one.activityId === activityId);
    return describeState(player, activity ?? refuse(ResultCode.activityOver));
  },
});
