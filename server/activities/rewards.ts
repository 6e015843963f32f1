import { net } from '@gen/net';
import {
  A_DAY,
  A_WEEK,
  doneFor,
  type GoalRef,
  isGoal,
  isLocked,
  isPlace,
  leftOf,
  type PlaceRef,
  placeKey,
  rewardAt,
  rowOfPlace,
} from '@/game/view/dynamicActivity/activityRules';
import { cellFor } from '@/game/view/item/owned';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onDawn } from '../days';
import { sendEmail, writeEmail } from '../features/email';
import { onDepart } from '../guild/membership';
import { toItems } from '../items';
import type { Player } from '../Player';
import { finalPlace } from '../race/results';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { type Activity, activitiesOf, isRunning, lastRun, PLANS, rowOf, runOf } from './index';
import { gold } from './rewardCells';
import { beginDays, progressOf, seeProgress, statesOf } from './state';
import type { TablesOf } from './tables';
import { take } from './taken';

const DAY = TimerUtils.oneDayMilliseconds;
/** So long it is known who did what; places are known for ever. */
const REMEMBERED = 8 * DAY;
const { guildNameActivity, kfGuildRankActivity } = net.CmdEnumActivityType;
/** What guilds reach together, and each member claims for himself. */
const OF_GUILDS = [guildNameActivity, kfGuildRankActivity];

type Measure = (player: Player, activity: Activity, goal: GoalRef) => number;
const measures = new Map<net.CmdEnumActivityType, Measure>();

/** Says how far somebody is towards a goal of this kind, where that isn't how far he raised a figure in the activity. */
export const measure = (type: net.CmdEnumActivityType, how: Measure) => measures.set(type, how);

type Kind = net.CmdEnumActivityType;
type Bonus<K extends Kind> = (player: Player, activity: Activity<TablesOf<K>>, goal: GoalRef) => string;
const bonuses = new Map<Kind, Bonus<Kind>>();

/** Says what comes with the reward of a goal of this kind, whether it is claimed or sent: such as a lot that is drawn. */
export const addBonus = <K extends Kind>(type: K, bonus: Bonus<K>) =>
  bonuses.set(type, bonus as unknown as Bonus<Kind>);

function isReached(player: Player, activity: Activity, goal: GoalRef) {
  const progress = seeProgress(player, activity);
  const itemId = Number(goal.stat);
  const how = measures.get(activity.type);
  const done = itemId ? player.count(itemId) : how ? how(player, activity, goal) : doneFor(progress, goal);
  return done >= goal.targetValue && !isLocked(progress, goal);
}

const rowsOf = ({ tables }: Activity, table: string) => tables[table]!;

function rewardFor(player: Player, activity: Activity, goal: GoalRef) {
  const cell = cellFor(goal, id => player.count(id));
  const bonus = bonuses.get(activity.type)?.(player, activity, goal);
  const all = [cell, bonus].filter(Boolean).join();
  return rewardAt(all, player.now, itemId => collectorOf(activity, itemId, player.now));
}

/** For which activity an item is a point: for this one, or another that runs beside it. */
function collectorOf(activity: Activity, itemId: number, now: number): Activity | undefined {
  if (activity.points === itemId) return activity;
  const runs = PLANS.filter(({ points }) => points === itemId).map(plan => lastRun(plan, now));
  return runs.sort((one, other) => other.startTime - one.startTime)[0];
}

/** Whoever gets points of another activity takes part in it: it settles with him in the end. */
function give(player: Player, activity: Activity, cell: string) {
  const ids = cell.split(',').map(part => Number(part.split('_')[1]));
  for (const id of ids) {
    const collector = collectorOf(activity, id, player.now);
    if (collector && collector !== activity) progressOf(player, collector);
  }
  return player.grant(cell);
}

/** What the player has left of them, unless they were only counted, never spent. */
function takeLeftovers(player: Player, { points, late, tables }: Activity) {
  const isCounted = Object.values(tables).some(rows => rows.some(row => isGoal(row) && row.stat === `${points}`));
  const left = late && !isCounted ? player.count(points!) : 0;
  if (!left) return [];
  player.hold(points!, 0);
  return [gold(left * late!.gold)];
}

/** Gives the reward of a goal, once in its time. */
export function claim(player: Player, activity: Activity, table: string, refId: number) {
  const goal = rowOf<GoalRef>(activity, table, refId);
  if (!isReached(player, activity, goal)) refuse(ResultCode.notCollected);
  take(player, activity, table, goal);
  return give(player, activity, rewardFor(player, activity, goal));
}

/** Gives what the player's place brings, once the activity has ended. */
export function claimPlace(player: Player, activity: Activity, table: string) {
  if (isRunning(player, activity)) refuse(ResultCode.activityRuns);
  const row = placeIn(player, activity, table) ?? refuse(ResultCode.notCollected);
  take(player, activity, table, { ...row, refId: row.rank1 });
  return player.grant(row.reward);
}

/** Gives all that the player's places bring: his own, and that of his town or guild. */
export function claimPlaces(player: Player, activity: Activity) {
  if (isRunning(player, activity)) refuse(ResultCode.activityRuns);
  const tables = placeTables(activity).filter(table => placeIn(player, activity, table));
  if (!tables.length) refuse(ResultCode.notCollected);
  const left = tables.filter(table => isLeft(player, activity, table));
  if (!left.length) refuse(ResultCode.alreadyTaken);
  return left.flatMap(table => claimPlace(player, activity, table));
}

/** The row of the player's place, which is final: nobody's score changes any more. */
function placeIn(player: Player, activity: Activity, table: string) {
  const rows = rowsOf(activity, table).filter(isPlace);
  const { places } = progressOf(player, activity);
  const key = placeKey(rows[0]!);
  places[key] ??= finalPlace(player, activity, rows[0]!);
  return rowOfPlace(rows, places[key]);
}

/** What the player has reached in a table and not claimed, by the time at which he did. */
function unclaimedIn(player: Player, activity: Activity, table: string, time: number) {
  const { taken } = seeProgress(player, activity);
  const isLeft = (row: GoalRef) => leftOf(row, taken[table], time) > 0 && isReached(player, activity, row);
  return rowsOf(activity, table).filter(isGoal).filter(isLeft);
}

export const unclaimed = (player: Player, activity: Activity, time = player.now) =>
  Object.keys(activity.tables).flatMap(table => unclaimedIn(player, activity, table, time));

/** Gives all that waits in some tables, or what waits there under one id: a road has a table for each of its sides. */
export function claimAll(player: Player, activity: Activity, tables: string[], refId?: number) {
  const due = tables.flatMap(table =>
    unclaimedIn(player, activity, table, player.now).map(goal => ({ table, refId: goal.refId })),
  );
  const wanted = due.filter(goal => !refId || goal.refId === refId);
  if (!wanted.length) refuse(ResultCode.notCollected);
  return wanted.flatMap(goal => claim(player, activity, goal.table, goal.refId));
}

const placeTables = ({ tables }: Activity) => Object.keys(tables).filter(table => tables[table]!.some(isPlace));

function isLeft(player: Player, activity: Activity, table: string) {
  const row = placeIn(player, activity, table);
  return !!row && !progressOf(player, activity).taken[table]?.[row.rank1];
}

const unclaimedPlaces = (player: Player, activity: Activity) =>
  placeTables(activity)
    .filter(table => isLeft(player, activity, table))
    .map(table => placeIn(player, activity, table)!);

/** Who misses the time to claim gets his rewards by mail: those of a day or a week when it is over, the rest at the end. */
onDawn('lateRewards', (player, days) => {
  const states = statesOf(player);
  for (const id in states) {
    const activity = runOf(id);
    const isForgotten = !activity || player.now >= activity.closeTime + REMEMBERED;
    // Residents get no letters, and to find a place takes a look at everybody.
    const isOwed = !!activity && !isResident(player) && !states[id]!.settled;
    // It stays for the day on which it is settled: features look there for what else they owe.
    if (isOwed) settle(player, activity, days);
    else if (isForgotten) delete states[id];
    else beginDays(player, activity, days);
  }
});

/** Points count at once, for this run: from a letter they could be taken into the next one. The rest is returned. */
function bookPoints(player: Player, activity: Activity, goals: GoalRef[]) {
  const isPoints = (part: string) => !!collectorOf(activity, Number(part.split('_')[1]), player.now);
  const parts = goals.flatMap(goal => rewardFor(player, activity, goal).split(','));
  for (const part of parts.filter(isPoints)) give(player, activity, part);
  return parts.filter(part => !isPoints(part));
}

/** Sends what has a letter of its own, all for one letter together. */
function writeLetters(player: Player, activity: Activity, rows: (GoalRef | PlaceRef)[]) {
  const progress = seeProgress(player, activity);
  for (const letter of new Set(rows.map(({ letter }) => letter!))) {
    const due = rows.filter(row => row.letter === letter);
    const [first] = due;
    const attachment = due.map(row => (isPlace(row) ? row.reward : rewardFor(player, activity, row))).join(',');
    const done = isPlace(first!) ? progress.places[placeKey(first)]! : doneFor(progress, first!);
    const gain = toItems([attachment]).reduce((sum, { count }) => sum + count, 0);
    const write = (text: string) => StringUtil.format(text, done, gain);
    sendEmail(player, { title: write(letter.title), content: write(letter.content), attachment });
  }
}

function settle(player: Player, activity: Activity, days: number) {
  const { now } = player;
  const isOver = now >= activity.closeTime;
  const isEnded = ({ resetType }: GoalRef) =>
    isOver || resetType === A_DAY || (resetType === A_WEEK && days >= TimerUtils.getNowTimeWeek(now));
  const due = () => unclaimed(player, activity, now - days * DAY).filter(isEnded);
  // The client hears of the place on the first day after the end.
  const places = isRunning(player, activity) ? [] : unclaimedPlaces(player, activity);
  const all = [...due(), ...(isOver ? places : [])];
  writeLetters(
    player,
    activity,
    all.filter(({ letter }) => letter),
  );
  const first = due().filter(({ letter }) => !letter);
  const earned = bookPoints(player, activity, first);
  // Points may have reached further goals.
  const further = due().filter(goal => !goal.letter && !first.includes(goal));
  const rewards = [
    ...earned,
    ...further.map(goal => rewardFor(player, activity, goal)),
    ...(isOver ? places : []).filter(({ letter }) => !letter).map(({ reward }) => reward),
    ...(isOver ? takeLeftovers(player, activity) : []),
  ];
  const attachment = rewards.join(',');
  const content = isOver
    ? `${activity.farewell ?? ''}「${activity.name}」落幕了，没领的奖励、没用完的物件，都替你收好了。`
    : `你在「${activity.name}」里完成的任务，还有奖励没来得及领，替你收好了。`;
  const named = `${activity.name.replace(/的$/, '')}的奖励`.replace('奖励的奖励', '奖励');
  const title = (isOver && activity.farewellTitle) || named;
  if (attachment) sendEmail(player, { title, content, attachment });
  beginDays(player, activity, days);
  if (isOver) statesOf(player)[activity.activityId]!.settled = true;
}

/** Who leaves a guild has at once what he has reached with it: in another one, or none, nothing shows that he did. */
onDepart((member, guild) => {
  if (isResident(member)) return;
  const rewards: string[] = [];
  for (const activity of activitiesOf(member)) {
    // As at the end, who never looked in had no part in it.
    if (!OF_GUILDS.includes(activity.type) || !statesOf(member)[activity.activityId]) continue;
    for (const table in activity.tables) {
      for (const goal of unclaimedIn(member, activity, table, member.now)) {
        take(member, activity, table, goal);
        rewards.push(rewardFor(member, activity, goal));
      }
    }
  }
  if (rewards.length) writeEmail(member, '离会前的奖励', { guild: guild.name, reward: rewards.join(',') });
});
