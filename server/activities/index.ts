import { readdirSync } from 'node:fs';
import type { net } from '@gen/net';
import type { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { type Late, lastsTomorrow } from '@/game/view/dynamicActivity/activityRules';
import type { ActivityRef } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { tablesToSend } from '@/game/view/dynamicActivity/tableColumns';
import { recall } from '@/qj/util/recall';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { Measure } from '../contests';
import { checkOpen } from '../features/funcOpen';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import type { Tables, TablesOf } from './tables';
import type { Beginnings } from './turns';
import { weekOf } from './weeks';

type Kind = net.CmdEnumActivityType;

/** What makes a race of an activity. Its places are rewarded by rows with ranks, see `race/standings.ts`. */
export interface Race {
  /** The id of its configuration; not every race has one. */
  type?: number;
  /** Everybody of this city; the guilds of all towns; or everybody of all towns, and so the towns themselves. */
  among: 'city' | 'guilds' | 'towns';
  /** Only guilds of this city. */
  isLocal?: boolean;
  /** The figure whose rise is the score. */
  stat: string;
  /** What a good player does of it in a day, unless it is among those of `race/good.ts`: rivals go by it. */
  best?: Measure;
  /** That is a share of the figure that he has at the start: for what grows with the player. */
  isShare?: boolean;
}

/** An activity of the calendar. A file of `server/calendar/` lists them as its `plans`. */
export interface Plan<Refs extends Tables = Tables> {
  /** Begins the ids of its runs. */
  key: string;
  type: Kind;
  name: string;
  description: string;
  /** Begins the letter with what somebody has not claimed. */
  farewell?: string;
  /** Its title, where it is not named after the activity. */
  farewellTitle?: string;
  icon: string;
  /** Jump id of its screen. */
  way: eGetWayType;
  feast: ActivityRef['feast'];
  /** The one to play in these days: the city shows it first, and large. */
  isMain?: boolean;
  race?: Race;
  /** Who doesn't have this function yet has no part in it. */
  fnId?: eOpenRefId;
  /** Offers for money are not announced, nor what is a page of the welfare: whoever looks for them finds them. */
  isOffer?: boolean;
  /** It runs for so many days each time, and can be claimed for so many more. */
  begins: Beginnings;
  runs: number;
  claims: number;
  /** Leaves the week of the daily contests to them. */
  makesWay?: boolean;
  /** Each player has it once, from the day on which he comes to the city. */
  isWelcome?: boolean;
  /** An item that is collected here, and begins anew with each run. */
  points?: number;
  /** What comes in gold for each of them that is left when nothing takes them any more. */
  late?: Late;
  /** Counts what was ever done, not what is done while it runs. */
  isForLife?: boolean;
  /** Figures that only this activity knows: its rule raises or measures them. */
  ownStats?: string[];
  /** Its own tables. What their columns promise is kept by `rewards.ts` and `sales.ts`. */
  tables: Refs;
}

/** One run of a plan. */
export interface Activity<Refs extends Tables = Tables> extends Plan<Refs> {
  activityId: string;
  startTime: number;
  endTime: number;
  closeTime: number;
}

const DAY = TimerUtils.oneDayMilliseconds;
const FIRST_DAY = TimerUtils.zeroPoint(0);

const files = readdirSync(new URL('../calendar/', import.meta.url)).filter(file => file.endsWith('.ts'));
const modules: { plans: Plan[] }[] = await Promise.all(
  files.map(file => import(/* @vite-ignore */ `../calendar/${file.slice(0, -3)}.ts`)),
);
const weightOf = ({ isWelcome, isMain }: Plan) => (isWelcome ? 2 : isMain ? 1 : 0);
/** What is there for newcomers comes first, then what is played. */
export const PLANS = modules.flatMap(({ plans }) => plans).sort((one, other) => weightOf(other) - weightOf(one));

const found = new Map<unknown, { among: number; plans: Plan[] }>();

/** Those of which something is so, by a name for it: each change asks for some. More plans are looked through anew. */
export function plansWith(name: unknown, isSo: (plan: Plan) => boolean) {
  const known = found.get(name);
  if (known?.among === PLANS.length) return known.plans;
  const plans = PLANS.filter(isSo);
  found.set(name, { among: PLANS.length, plans });
  return plans;
}

export const plansOf = <K extends Kind>(type?: K) =>
  plansWith(type, plan => type === undefined || plan.type === type) as Plan<TablesOf<K>>[];

const dayOf = (time: number) => Math.round((TimerUtils.zeroPoint(time) - FIRST_DAY) / DAY);

/** Everybody asks for the same ones all day. */
const latest = new WeakMap<Plan, { day: number; run: Activity }>();

/** Today's run of a plan, or the last one that began. */
export function lastRun<Refs extends Tables>(plan: Plan<Refs>, now: number) {
  const day = dayOf(now);
  let known = latest.get(plan);
  if (known?.day !== day) {
    const { begins } = plan;
    const begun = begins.last(day);
    known = { day, run: runFrom(plan, isLeftOut(plan, begun) ? begins.last(begun - 1) : begun) };
    latest.set(plan, known);
  }
  return known.run as Activity<Refs>;
}

export function nextRun(plan: Plan, now: number) {
  const { begins } = plan;
  let begun = begins.next(dayOf(lastRun(plan, now).startTime));
  while (isLeftOut(plan, begun)) begun = begins.next(begun);
  return runFrom(plan, begun);
}

const CONTEST = weekOf('contest').begins;
const isLeftOut = ({ makesWay, runs }: Plan, begun: number) => !!makesWay && CONTEST.last(begun + runs - 1) > begun - 7;

/** When each begins next: who looks for one that isn't there reads it. */
export const comingFor = ({ now }: Player): net.ICmdComingActivity[] =>
  PLANS.filter(({ isWelcome }) => !isWelcome).map(plan => {
    const { type: activityType, way, startTime } = nextRun(plan, now);
    return { activityType, way, startTime };
  });

/** The run that an id names; nothing when its plan was given up, or is of another kind. */
export function runOf<K extends Kind>(activityId: string, type?: K) {
  const [, key, begun] = activityId.match(/^(.+)-(\d+)$/) ?? [];
  const plan = plansOf(type).find(plan => plan.key === key);
  return plan && runFrom(plan, Number(begun));
}

const runs = new Map<string, Activity>();

function runFrom<Refs extends Tables>(plan: Plan<Refs>, begun: number) {
  const activityId = `${plan.key}-${begun}`;
  return recall(runs, activityId, () => makeRun(plan, activityId, begun)) as Activity<Refs>;
}

function makeRun(plan: Plan, activityId: string, begun: number): Activity {
  const startTime = FIRST_DAY + begun * DAY;
  const runs = plan.runs + (plan.begins.extraDays?.(begun) ?? 0);
  const endTime = startTime + runs * DAY;
  return { ...plan, runs, activityId, startTime, endTime, closeTime: endTime + plan.claims * DAY };
}

/** What there is on that day, running or to be claimed. */
export const activitiesOf = <K extends Kind>(player: Player, type?: K) => runsOf(player, plansOf(type));

/** The same of some plans. */
export const runsOf = <Refs extends Tables>({ now, registerTime }: Player, plans: Plan<Refs>[]) =>
  plans
    .map(plan => (plan.isWelcome ? runFrom(plan, dayOf(registerTime)) : lastRun(plan, now)))
    .filter(({ closeTime }) => now < closeTime);

/** The functions that it needs: its own, and that of the place where it is. */
const functionsOf = ({ way, fnId }: Plan) =>
  [GetAwayRefMgr.it.getGetAwayRefById(way)?.jumpClass, fnId].flatMap(id => id || []);

export const isRunning = ({ now }: Player, { endTime }: Activity) => now < endTime;

/** Refuses what the day has used up; on the last one in words of its own, for nobody can come back tomorrow. */
export const refuseToday = ({ now }: Player, activity: Activity, code: number, onLastDay: number): never =>
  refuse(lastsTomorrow(activity, now) ? code : onLastDay);

/** What a request names it by: its id, or something that it has. */
type Wanted<K extends Kind> = string | ((one: Activity<TablesOf<K>>) => boolean);
const fits = <K extends Kind>(one: Activity<TablesOf<K>>, wanted: Wanted<K>) =>
  typeof wanted === 'string' ? one.activityId === wanted : wanted(one);

/** The activity that a request means. Whoever can't enter it yet is refused. */
export function activityOf<K extends Kind>(player: Player, type: K | undefined, wanted: Wanted<K> = () => true) {
  const activity = activitiesOf(player, type).find(one => fits(one, wanted)) ?? refuse(ResultCode.activityOver);
  for (const fnId of functionsOf(activity)) checkOpen(player, fnId);
  return activity;
}

/** The same for what can be done only while it runs, not while rewards are claimed. */
export const runningOf = <K extends Kind>(player: Player, type: K, wanted: Wanted<K> = () => true) =>
  activityOf(player, type, one => isRunning(player, one) && fits(one, wanted));

/** A row of one of its tables by the id in a request. */
export const rowOf = <Row extends { refId: number }>({ tables }: Activity, table: string, refId: number) =>
  (tables[table] as Row[]).find(row => row.refId === refId) ?? refuse(ResultCode.badRequest);

const texts = new WeakMap<Activity, string>();

const tablesAsText = (activity: Activity) =>
  recall(texts, activity, () => {
    const { way, feast, isOffer, points, late, tables } = activity;
    const activityRef: ActivityRef[] = [{ way, feast, isOffer, points, late }];
    return JSON.stringify({ activityRef, ...tablesToSend(tables) });
  });

/** As clients know it. */
export const describe = (activity: Activity, order: number): net.ICmdDynamicActivityInfo => {
  const { activityId, name, description, icon, startTime, endTime, closeTime } = activity;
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
    extJsons: tablesAsText(activity),
  };
};
