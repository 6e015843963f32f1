import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { StallTeamRefMgr } from '@/data/ref/StallRefs';
import { KF_TEAM, minutesOf, pitchOf, takingsOf, weekOf } from '@/game/view/stall/stallRules';
import { onChange } from '../changes';
import { paySeconds } from '../city';
import { ofToday } from '../days';
import { onDuty } from '../duties';
import { listOf, recordOf } from '../grow';
import { heldItem } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { talentTeam } from '../talents';

const { SILVER_COIN, STALL_ITEM } = eCURRENCY_INITIAL_TYPE;
/** For so many minutes a day customers also leave coins, and now and then silver. */
const PAID_MINUTES = 720;
const SECONDS_A_MINUTE = 5;
const MINUTES_A_SILVER = 15;
/** Weeks whose takings are remembered: this one and the last. */
const WEEKS = 2;

const run = {
  stallId: 0,
  talents: [] as number[],
  income: 0,
  addition: 0,
  startTime: 0,
  endTime: 0,
  looted: 0,
  golds: 0,
  diamonds: 0,
};
export type Run = typeof run;

export const stallCoins = (count: number) => heldItem(STALL_ITEM, count);

export const stallState = {
  /** By team. One whose time is over waits until its takings are collected. */
  stallRuns: recordOf(run),
  stallToday: ofToday({ minutes: 0 }),
  /** What the weeks have brought, by their Mondays: here and in the market of all towns. */
  stallWeeks: recordOf({ own: 0, kf: 0 }),
  stallHistory: listOf({
    playerId: 0,
    playerName: '',
    defPlayerId: 0,
    defPlayerName: '',
    count: 0,
    time: 0,
    playerPersonality: [] as net.ICmdPlayerPersonality[],
    stallRefId: 0,
    isVictory: false,
    life: 0,
    isTaken: false,
  }),
};

type Kept = typeof stallState;
declare module '../Player' {
  interface Player extends Kept {}
}

const runsOf = (player: Player) => Object.entries(player.stallRuns);
const isOpen = ({ now }: Player, { endTime }: Run) => endTime > now;

onDuty(player => runsOf(player).flatMap(([, one]) => (isOpen(player, one) ? one.talents : [])));

/** The team that stands at a stall, or did until it closed. */
export function runAt(player: Player, stallId: number) {
  const found = runsOf(player).find(([, { stallId: id }]) => id === stallId);
  return found && { teamId: Number(found[0]), run: found[1] };
}

/** Whether one of his stalls is open in a market. */
export const isIn = (player: Player, areaId: number) =>
  runsOf(player).some(([, one]) => isOpen(player, one) && pitchOf(one.stallId)?.areaId === areaId);

/** A team that isn't out; one whose stall has closed may go again. */
export function freeTeam(player: Player, areaId: number) {
  if (areaId === KF_TEAM) return KF_TEAM;
  return StallTeamRefMgr.it.getAllRefs().find(({ stallTeamRefId, playerLevel }) => {
    const one = player.stallRuns[stallTeamRefId];
    return playerLevel <= player.level && !(one && isOpen(player, one));
  })?.stallTeamRefId;
}

const marketOf = (stallId: number) => (pitchOf(stallId)?.areaId === KF_TEAM ? 'kf' : 'own');

export function score(player: Player, stallId: number, amount: number, monday = weekOf(player.now).start) {
  player.stallWeeks[monday] ??= { own: 0, kf: 0 };
  player.stallWeeks[monday][marketOf(stallId)] += amount;
  const old = Object.keys(player.stallWeeks)
    .map(Number)
    .sort((a, b) => b - a)
    .slice(WEEKS);
  for (const time of old) delete player.stallWeeks[time];
}

/** What of the takings that wait at a stall was earned in a week. What others took is missing from the latest. */
function takingsIn(one: Run, monday: number, now: number) {
  const earnedUntil = (time: number) => Math.min(minutesOf(one, Math.min(time, now)) * one.income, takingsOf(one, now));
  return earnedUntil(weekOf(monday).end) - earnedUntil(monday);
}

/** All that somebody has earned in a week in one of the two markets, whether he has collected it or not. */
export const earnedIn = (player: Player, monday: number, market: 'own' | 'kf') =>
  runsOf(player)
    .filter(([, { stallId }]) => marketOf(stallId) === market)
    .reduce((sum, [, one]) => sum + takingsIn(one, monday, player.now), player.stallWeeks[monday]?.[market] ?? 0);

/** Hands over what a stall has taken so far. Ended, it leaves the team free. */
export function collect(player: Player, teamId: number, finish: boolean) {
  const one = player.stallRuns[teamId] ?? refuse(ResultCode.stallEmpty);
  const minutes = minutesOf(one, player.now);
  const takings = takingsOf(one, player.now);
  const isOver = finish || !isOpen(player, one);
  if (!takings && !isOver) refuse(ResultCode.stallEmpty);
  // A stall may be open when one week ends and the next begins.
  const mondays = [one.startTime, Math.min(player.now, one.endTime)].map(time => weekOf(time).start);
  for (const monday of new Set(mondays)) score(player, one.stallId, takingsIn(one, monday, player.now), monday);
  one.startTime += minutes * 60_000;
  one.looted = 0;
  if (isOver) delete player.stallRuns[teamId];
  if (takings) tally(player, 'stallTakings');
  player.grant(STALL_ITEM, takings);
  return { reward: stallCoins(takings), extra: tips(player, minutes) };
}

function tips(player: Player, minutes: number) {
  const { stallToday } = player;
  const before = stallToday.minutes;
  stallToday.minutes = Math.min(before + minutes, PAID_MINUTES);
  const silver = Math.floor(stallToday.minutes / MINUTES_A_SILVER) - Math.floor(before / MINUTES_A_SILVER);
  const coins = paySeconds(player, (stallToday.minutes - before) * SECONDS_A_MINUTE);
  return [...coins, ...player.grant(SILVER_COIN, silver)];
}

/** How a player's teams stand; one that may be formed and isn't out has no stall. */
export function describeTeams(player: Player): net.ICmdStallBattleInfo[] {
  const team = talentTeam(player);
  const ids = [...StallTeamRefMgr.it.getAllRefs().map(({ stallTeamRefId }) => stallTeamRefId), KF_TEAM];
  return ids.map(teamRefId => {
    const out = player.stallRuns[teamRefId];
    if (!out) return { teamRefId, stallRefId: 0, goldDelayCount: 0, diamondDelayCount: 0, power: 0 };
    const { stallId: stallRefId, talents, golds, diamonds, ...times } = out;
    return {
      ...times,
      teamRefId,
      stallRefId,
      talentRefId: talents,
      goldDelayCount: golds,
      diamondDelayCount: diamonds,
      power: talents.reduce((sum, id) => sum + team.powerOf(id), 0),
      reward: stallCoins(takingsOf(out, player.now)),
    };
  });
}

onChange(
  player => JSON.stringify(player.stallRuns),
  player => player.push(CmdCode.StallTeamBc, { info: describeTeams(player) }),
);
