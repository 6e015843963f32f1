import { readdirSync } from 'node:fs';
import { CmdCode, type net } from '@gen/net';
import type { eGetWayType } from '@/data/constants';
import type { ActivityRef, Progress } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onChange } from './changes';
import { feature } from './feature';
import { grow } from './grow';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';
import { isResident } from './residents';
import { onStat, type Stats } from './stats';

type Kind = net.CmdEnumActivityType;

/** An activity of the calendar. A file of `server/calendar/` lists them as its `plans`. */
export interface Plan {
  /** Begins the ids of its runs. */
  key: string;
  type: Kind;
  name: string;
  description: string;
  icon: string;
  /** Jump id of its screen. */
  way: eGetWayType;
  feast?: ActivityRef['feast'];
  /** It begins on this day of every so many, runs for so many days, and can be claimed for so many more. */
  day: number;
  every: number;
  runs: number;
  claims: number;
  /** Its own tables. Where rows name a `stat`, the activity counts how far that figure rises. */
  tables: Record<string, object[]>;
}

/** One run of a plan. */
export interface Activity extends Plan {
  activityId: string;
  startTime: number;
  endTime: number;
  closeTime: number;
}

const DAY = TimerUtils.oneDayMilliseconds;
const MOVING_IN = 60_000;
const FIRST_DAY = TimerUtils.zeroPoint(0);

const files = readdirSync(new URL('./calendar/', import.meta.url)).filter(file => file.endsWith('.ts'));
const modules: { plans: Plan[] }[] = await Promise.all(
  files.map(file => import(/* @vite-ignore */ `./calendar/${file.slice(0, -3)}.ts`)),
);
export const PLANS = modules.flatMap(({ plans }) => plans);

const state = { activities: {} as Record<string, object> };
const kept = new Map<Kind, object>();

/** Today's run of a plan, or the last one that began. */
export function lastRun(plan: Plan, now: number): Activity {
  const today = Math.round((TimerUtils.zeroPoint(now) - FIRST_DAY) / DAY);
  return runFrom(plan, today - ((today - plan.day + plan.every) % plan.every));
}

/** The run that an id names; nothing when its plan was given up. */
export function runOf(activityId: string) {
  const [, key, begun] = activityId.match(/^(.+)-(\d+)$/) ?? [];
  const plan = PLANS.find(plan => plan.key === key);
  return plan && runFrom(plan, Number(begun));
}

function runFrom(plan: Plan, begun: number): Activity {
  const startTime = FIRST_DAY + begun * DAY;
  const endTime = startTime + plan.runs * DAY;
  return { ...plan, activityId: `${plan.key}-${begun}`, startTime, endTime, closeTime: endTime + plan.claims * DAY };
}

/** What there is on that day, running or to be claimed. */
export const activitiesOf = ({ now }: Player, type?: Kind) =>
  PLANS.filter(plan => type === undefined || plan.type === type)
    .map(plan => lastRun(plan, now))
    .filter(({ closeTime }) => now < closeTime);

/** The activity that a request names. */
export const activityOf = (player: Player, type: Kind, activityId: string) =>
  activitiesOf(player, type).find(activity => activity.activityId === activityId) ?? refuse(ResultCode.activityOver);

export const isRunning = ({ now }: Player, { endTime }: Activity) => now < endTime;

/** A row of one of its tables by the id in a request. */
export const rowOf = <Row extends { refId: number }>({ tables }: Activity, table: string, refId: number) =>
  (tables[table] as Row[]).find(row => row.refId === refId) ?? refuse(ResultCode.badRequest);

/**
 * What activities of a kind keep of each player. It begins anew with every run, and the client always has it:
 * `DynamicActivityProxy.re.getPlayerInfo(activityId)`.
 *
 *     const stateOf = keeps(net.CmdEnumActivityType.Flop, { flipped: [] as number[] });
 *     stateOf(player, activity).flipped.push(card);
 *
 * `stateOf.read` is for looking only, also at other players.
 */
export function keeps<State extends object>(type: Kind, fresh: State) {
  kept.set(type, fresh);
  const nothing: State & Progress = { done: {}, ...fresh };
  const read = (player: Player, activity: Activity) =>
    savedOf(player, activity) ? (look(player, activity) as State & Progress) : nothing;
  const change = (player: Player, activity: Activity) => {
    const state = look(player, activity) as State & Progress;
    (player as Player & { activities: Record<string, object> }).activities[activity.activityId] = state;
    return state;
  };
  return Object.assign(change, { read });
}

const savedOf = (player: Player, { activityId }: Activity) =>
  (player as Player & typeof state).activities[activityId] as Progress | undefined;

/** Who has done nothing yet has nothing saved. */
const look = (player: Player, activity: Activity) =>
  grow<Progress>({ done: {}, ...kept.get(activity.type) }, savedOf(player, activity));

/** How far a figure of the player rose while the activity ran. */
export const riseOf = (player: Player, activity: Activity, stat: string) =>
  savedOf(player, activity)?.done?.[stat] ?? 0;

const counts = ({ tables }: Activity, stat: keyof Stats) =>
  Object.values(tables).some(rows => rows.some(row => (row as { stat?: string }).stat === stat));

onStat((player, stat, _, rise) => {
  // What a resident brought to the city was not done here.
  if (isResident(player) && player.now - player.registerTime < MOVING_IN) return;
  for (const activity of activitiesOf(player)) {
    if (!isRunning(player, activity) || !counts(activity, stat)) continue;
    const progress = look(player, activity);
    progress.done[stat] = (progress.done[stat] ?? 0) + rise;
    (player as Player & typeof state).activities[activity.activityId] = progress;
  }
});

/** Tells the client what a change did to his activities. */
onChange((player, before) => {
  const { activities } = player as Player & typeof state;
  const old = (before as Player & typeof state).activities;
  for (const activityId in activities) {
    const playerExtInfo = JSON.stringify(activities[activityId]);
    if (playerExtInfo === JSON.stringify(old[activityId])) continue;
    player.push(CmdCode.PlayerDynamicInfoChangeBc, { activityId, playerExtInfo });
  }
});

const describe = (activity: Activity, order: number): net.ICmdDynamicActivityInfo => {
  const { activityId, name, description, icon, way, feast = '', startTime, endTime, closeTime, tables } = activity;
  const activityRef: ActivityRef[] = [{ way, feast }];
  return {
    activityId,
    activityName: name,
    activityType: activity.type,
    order,
    isOpen: true,
    openTime: startTime,
    closeTime,
    startTime,
    endTime,
    awardStartTime: endTime,
    awardEndTime: closeTime,
    title: name,
    description,
    icon,
    extJsons: JSON.stringify({ activityRef, ...tables }),
  };
};

export const activities = feature(state, {
  GetDynamicActivityInfo: player => ({ dynamicActivityInfo: activitiesOf(player).map(describe) }),

  GetPlayerDynamicActivityInfo(player, { activityId }) {
    const activity = activitiesOf(player).find(one => one.activityId === activityId) ?? refuse(ResultCode.activityOver);
    return { activityId, playerExtInfo: JSON.stringify(look(player, activity)) };
  },
});
