/*
 * Serves the feast activity: fights against a trouble that players share, daily tables to decide,
 * searches that may lead to a neighbour, robbery and its answer, goals and a shop. The handlers
 * that play a deed take the running activity and the player's state for it, refuse what is not
 * allowed, then change the state and pay through pay(). A search leaves metId for a later plunder,
 * and the damage noted in fought decides later whether the trouble's goal can be claimed.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { FeastPlaceRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import {
  CREW,
  type Deed,
  EVENTS,
  eventsOf,
  type FeastGoalTable,
  GOAL_TABLES,
  MEETS,
  PAY,
  placesOf,
  SEARCHES,
  TIRED,
  TROUBLE_MS,
  TURNS,
  troubleAt,
  troubleEnd,
} from '@/game/view/feast/feastRules';
import { type Activity, activitiesOf, activityOf, isRunning, refuseToday, runningOf } from '../activities';
import { claim, measure } from '../activities/rewards';
import { exchange } from '../activities/sales';
import { raise, seeProgress } from '../activities/state';
import { madeTeam, teamOf } from '../battle/teams';
import { checkFree } from '../duties';
import { describeGuest, isMissed, neighbourOf, stateOf, wordFor } from '../feast/guests';
import { describeTrouble, helpersOf, leftOf, seeTrouble, troubleOf } from '../feast/trouble';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onRace } from '../race/lists';
import { onList } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { talentTeam } from '../talents';
import { battle } from './battle';

const { feastActivity: FEAST } = net.CmdEnumActivityType;
const { FeastFlower } = eCURRENCY_INITIAL_TYPE;

const FOUND = 0.65;
/** Five in front do as much as a whole line-up. */
const TOGETHER = 2;
/** Whoever contests a choice is nearly as strong as the player. */
const CONTEST = 0.9;

const running = (player: Player, activityId: string) => runningOf(player, FEAST, activityId);

/**
 * Looks up the deed in PAY: the points go to the activity's score, the flowers are granted, and
 * that grant is the reward in the reply.
 */
function pay(player: Player, activity: Activity, deed: Deed) {
  const [flowers, points] = PAY[deed];
  raise(player, activity, 'score', points);
  return player.grant(FeastFlower, flowers);
}

/**
 * The trouble of this moment, told from others by the time it ends. The measure below compares the
 * same end.
 */
const now = (player: Player, activity: Activity) =>
  troubleOf(player, TROUBLE_MS, troubleEnd(activity, troubleAt(activity, player.now)));

/** Who has helped gets his share when the trouble is over: the town manages each in its time. */
measure(FEAST, (player, activity, goal) => {
  if (goal.stat !== 'trouble') return doneFor(seeProgress(player, activity), goal);
  // Goals count from 1 and troubles from 0, so goal 3 belongs to trouble 2. Without damage of his
  // own in it the player gets 0, however it went.
  const number = goal.refId - 1;
  if (!stateOf.read(player, activity).fought[number]) return 0;
  const end = troubleEnd(activity, number);
  const trouble = seeTrouble(player);
  // Done once its time is over, or earlier when nothing is left. The ends must match for that, as
  // seeTrouble may hold another trouble than the goal's.
  return player.now >= end || (trouble?.endsAt === end && !leftOf(trouble, player.now)) ? 1 : 0;
});

onRace(net.CmdRankType.feastScore, player => activitiesOf(player, FEAST)[0]);

onList(net.CmdRankType.feastDamage, (player, size) => {
  const trouble = seeTrouble(player);
  const rows = trouble && trouble.endsAt > player.now ? helpersOf(player, trouble) : [];
  // Searched in all rows before they are cut to size, so a player below the shown part still
  // learns his place: index 4 is place 5. Whoever has not helped gets -1 and a score of 0.
  const place = rows.findIndex(({ one }) => one.playerId === player.playerId);
  return { rows: rows.slice(0, size), place: place < 0 ? -1 : place + 1, score: rows[place]?.value ?? 0 };
});

export const feast = feature(FOR_ALL, {
  FeastInfo(player, { activityId }) {
    const activity = activityOf(player, FEAST, activityId);
    // Looking in while the activity is not running is answered with the id alone instead of a
    // refusal.
    if (!isRunning(player, activity)) return { activityId };
    const state = stateOf.read(player, activity);
    const met = player.world.players.get(state.metId);
    const trouble = describeTrouble(player, activity, now(player, activity), state);
    return { activityId, trouble, met: met && describeGuest(met) };
  },

  FeastFight(player, { activityId, talentRefId: crew }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    const trouble = now(player, activity);
    const number = troubleAt(activity, player.now);
    if (state.day.turns >= TURNS) refuse(ResultCode.feastTurns);
    if (!leftOf(trouble, player.now)) refuse(ResultCode.feastBeaten);
    if (!crew.length || crew.length > CREW) refuse(ResultCode.badRequest);
    checkFree(player, crew);
    // Tiredness belongs to one trouble: with a new number the list starts empty and everyone has
    // full power again.
    if (state.tired.trouble !== number) state.tired = { trouble: number, ids: [] };
    const team = talentTeam(player);
    const { ids } = state.tired;
    // A talent already in ids counts only TIRED percent. The sum is then doubled and varied by a
    // tenth either way, so a power of 1000 deals between 1800 and 2200.
    const power = crew.reduce((sum, id) => sum + (team.powerOf(id) * (ids.includes(id) ? TIRED : 100)) / 100, 0);
    const damage = Math.ceil(power * TOGETHER * (0.9 + Math.random() * 0.2));
    state.day.turns++;
    // Added after the power is worked out, otherwise a talent would be tired in his first fight
    // already.
    state.tired.ids = [...new Set([...ids, ...crew])];
    state.fought[number] = (state.fought[number] ?? 0) + damage;
    // The blow goes to the common trouble, while fought keeps the player's own sum for the goal.
    trouble.blows.push({ id: player.playerId, damage, at: player.now });
    const reward = pay(player, activity, 'turn');
    return { activityId, damage, reward, trouble: describeTrouble(player, activity, trouble, state) };
  },

  FeastChoose(player, { activityId, eventRefId, choice }) {
    const activity = running(player, activityId);
    const { day } = stateOf(player, activity);
    if (choice !== 1 && choice !== 2) refuse(ResultCode.badRequest);
    if (day.tables.length >= EVENTS) refuse(ResultCode.feastEvents);
    const event = eventsOf(activity, player.now).find(({ refId }) => refId === eventRefId);
    if (!event || day.tables.some(table => table.eventRefId === eventRefId)) refuse(ResultCode.feastGone);
    const { rivals, name: nickname } = event;
    // Notes the decision and builds the common part of the reply. After a battle it is called
    // last, because the winner settles which choice is kept.
    const decide = (choice: number) => {
      day.tables.push({ eventRefId, choice });
      return { activityId, eventRefId, choice };
    };
    // Only choice 1 at a table with rivals is contested; anything else stands at once.
    if (!rivals || choice === 2) return { ...decide(choice), reward: pay(player, activity, 'event') };
    // "11|12" becomes [11, 12], and the first id also gives the figure. A team with a power of
    // 1000 meets a rival of 900.
    const talentRefIds = rivals.split('|').map(Number);
    const power = Math.ceil(talentTeam(player).power * CONTEST);
    const rival = madeTeam({ nickname, figure: talentRefIds[0]!, level: player.level, power, talentRefIds });
    const result = battle(player, rival);
    const reward = pay(player, activity, result.isVictory ? 'event' : 'eventLost');
    // It is done as the winner wants it.
    return { ...decide(result.isVictory ? 1 : 2), result, reward };
  },

  FeastSearch(player, { activityId, placeRefId }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    const { day } = state;
    if (day.searches >= SEARCHES) refuseToday(player, activity, ResultCode.feastSearches, ResultCode.feastLastSearch);
    // The places depend on the searches done so far, so this comes before the counter rises.
    // includes compares objects, so both sides must hand out the same refs.
    if (!placesOf(activity, player.now, day.searches).includes(FeastPlaceRefMgr.it.getPlace(placeRefId)!))
      refuse(ResultCode.badRequest);
    day.searches++;
    const isFound = Math.random() < FOUND;
    const reward = pay(player, activity, isFound ? 'found' : 'nothing');
    // Reads the count already raised: with MEETS at 3, the third and the sixth search meet
    // somebody. If neighbourOf finds nobody, an earlier metId stays.
    const neighbour = day.searches % MEETS ? undefined : neighbourOf(player);
    if (!neighbour) return { activityId, placeRefId, isFound, reward };
    state.metId = neighbour.playerId;
    return { activityId, placeRefId, isFound, reward, met: describeGuest(neighbour) };
  },

  FeastPlunder(player, { activityId }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    const other = player.other(state.metId) ?? refuse(ResultCode.feastGone);
    // Cleared before the battle, so one meeting allows one attempt, won or lost.
    state.metId = 0;
    const result = battle(player, teamOf(other));
    const kind = result.isVictory ? 'took' : 'caught';
    if (result.isVictory) isMissed(player, other);
    const reward = pay(player, activity, kind);
    return { activityId, name: other.nickname, wordRefId: wordFor(kind).refId, result, reward };
  },

  FeastRevenge(player, { activityId, playerId, forgive }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    const { name } = state.robbed.find(one => one.playerId === playerId) ?? refuse(ResultCode.feastGone);
    // Struck off before the answer is carried out, so it is given once. The name comes from the
    // entry and is there even if the robber cannot be found.
    state.robbed = state.robbed.filter(one => one.playerId !== playerId);
    const other = player.world.players.get(playerId);
    // Without a battle, because he is forgiven or cannot be found, the deed is paid as forgiven.
    const result = forgive || !other ? undefined : battle(player, teamOf(other));
    const kind = !result ? 'forgiven' : result.isVictory ? 'won' : 'lost';
    const reward = pay(player, activity, kind);
    return { activityId, name, wordRefId: wordFor(kind).refId, result, reward };
  },

  FeastClaim(player, { activityId, table, refId }) {
    // table comes with the request, so it is held to the known goal tables before claim uses it.
    if (!GOAL_TABLES.includes(table as FeastGoalTable)) refuse(ResultCode.badRequest);
    return { activityId, reward: claim(player, activityOf(player, FEAST, activityId), table, refId) };
  },

  FeastBuy: (player, { activityId, refId, count }) => ({
    activityId,
    reward: exchange(player, activityOf(player, FEAST, activityId), 'feastShopRef', refId, count),
  }),
});
