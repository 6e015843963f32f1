import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import {
  additionOf,
  GUARDS,
  incomeAt,
  KF_ARENA,
  lootOf,
  type Pitch,
  pitchOf,
  RESPITE,
  STALL_TIME,
  weekOf,
} from '@/game/view/stall/stallRules';
import { squadOf } from '../battle/teams';
import { checkFree } from '../duties';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { note } from './reports';
import { collect, freeTeam, isIn, type Run, score } from './runs';
import { averageOf, siege, unhurt, walkover } from './siege';
import { holdOf, setHold, standAt } from './stands';

const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

export const shareIn = (areaId: number) =>
  Number(constant(areaId === KF_ARENA ? 'kfSuccessLootPercent' : 'successLootPercent'));

/** A player's stall changes hands: his team goes home, and what is left of its takings waits for him. */
export function expel(run: Run, now: number, loot: number) {
  run.looted += loot;
  run.endTime = now;
}

/** Puts a team into a stall that is free now. Answers what it or his last stall in that market still held for him. */
function open(player: Player, pitch: Pitch, talents: number[], teamId: number) {
  const { now } = player;
  const old = Object.keys(player.stallRuns)
    .map(Number)
    .filter(id => id === teamId || pitchOf(player.stallRuns[id]!.stallId)?.areaId === pitch.areaId);
  const kept = old.flatMap(id => {
    const { reward, extra } = collect(player, id, true);
    return [reward, ...extra];
  });
  const [income, addition] = [incomeAt(pitch, now), additionOf(pitch.areaId, now)];
  const endTime = pitch.areaId === KF_ARENA ? Math.min(now + STALL_TIME, weekOf(now).end) : now + STALL_TIME;
  const times = { startTime: now, endTime, looted: 0 };
  player.stallRuns[teamId] = { stallId: pitch.id, talents, income, addition, ...times, golds: 0, diamonds: 0 };
  setHold(player, pitch, { holderId: player.playerId, ...times, life: unhurt(), safeUntil: now + RESPITE });
  return kept.filter(({ count }) => count);
}

/** Which of his teams a player could leave at a stall, or why none. */
function teamFor(player: Player, areaId: number) {
  if (isIn(player, areaId)) return { why: ResultCode.stallOnePerArea };
  const teamId = freeTeam(player, areaId);
  return teamId ? { teamId } : { why: ResultCode.stallNoTeam };
}

/** Takes a stall, or a share of what it has earned when the player can't hold another one. */
export function attack(player: Player, pitch: Pitch, talents: number[]) {
  const { now } = player;
  if (talents.length !== GUARDS) refuse(ResultCode.stallSix);
  checkFree(player, talents);
  const holder = player.world.players.get(holdOf(player, pitch).holderId);
  // What has happened to him meanwhile comes first.
  if (holder && !isResident(holder)) player.other(holder.playerId);
  const stand = standAt(player, pitch);
  const { hold, run, guards } = stand;
  const { teamId, why } = teamFor(player, pitch.areaId);
  if (!guards) {
    if (!teamId) refuse(why!);
    // In the market of all towns the way there costs as much.
    if (pitch.areaId === KF_ARENA) player.pay(constant('stallPowerConsume'));
    const kept = open(player, pitch, talents, teamId!);
    return { result: walkover(squadOf(player, talents)), loot: 0, kept, isTaken: true };
  }
  if (stand.holderId === player.playerId) refuse(ResultCode.stallOwn);
  if (hold.safeUntil > now) refuse(ResultCode.stallSafe);
  player.pay(constant('stallPowerConsume'));
  const { result, life } = siege(squadOf(player, talents), guards, hold.life, Math.floor(Math.random() * 2 ** 31));
  const { isVictory } = result;
  const loot = isVictory ? lootOf(stand.takings, shareIn(pitch.areaId)) : 0;
  const isTaken = isVictory && !!teamId;
  if (run && isTaken) expel(run, now, loot);
  else if (run) run.looted += loot;
  const kept = isTaken ? open(player, pitch, talents, teamId) : [];
  if (!isTaken) {
    const safeUntil = isVictory ? now + RESPITE : hold.safeUntil;
    setHold(player, pitch, { ...hold, looted: hold.looted + loot, life, safeUntil });
  }
  score(player, pitch.id, loot);
  player.grant(eCURRENCY_INITIAL_TYPE.STALL_ITEM, loot);
  const { playerId, playerPersonality, nickname: playerName } = player;
  const attacker = { playerId, playerName, playerPersonality };
  note(player, attacker, stand, { time: now, count: loot, isVictory, isTaken, life: isVictory ? 0 : averageOf(life) });
  return { result, loot, kept, isTaken };
}
