import { net } from '@gen/net';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import {
  GUARDS,
  KF_ARENA,
  type Pitch,
  PLACES,
  pitchOf,
  STALL_TIME,
  stallIdOf,
  takingsOf,
  weekOf,
} from '@/game/view/stall/stallRules';
import { chance } from '../battle/chance';
import type { Team } from '../battle/fight';
import { madeTeam, squadOf } from '../battle/teams';
import { guildNameOf } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { residentsOf } from '../residents';
import { neighbourOf, neighboursOf } from '../towns';
import { unhurt } from './siege';

/** Six of twelve. */
const HALF = 0.55;
const STRENGTH = [0.7, 1, 1.3];
/** How many of a hundred stalls stand empty, by their level. */
const EMPTY = [45, 25, 10];

/** Who holds a stall whom something has happened to: players, and people who were attacked. `life` is in per cent. */
const stalls = shared('stalls', {
  holderId: 0,
  startTime: 0,
  endTime: 0,
  looted: 0,
  life: [] as number[],
  safeUntil: 0,
});

type Hold = Omit<ReturnType<typeof stalls.of>, 'id'>;

/** Who comes to a market: the neighbours, or people of all towns, of whom the stronger has the better place. */
export const peopleAt = (player: Player, areaId: number): readonly { playerId: number }[] =>
  areaId === KF_ARENA ? neighboursOf(player).sort((a, b) => b.power - a.power) : residentsOf(player);

/**
 * Who stands there when nobody has interfered. People take turns at each stall, and nobody keeps a list of it: it follows
 * from the clock.
 */
function visitorAt(player: Player, pitch: Pitch, people: ReturnType<typeof peopleAt>): Hold {
  const { id, areaId, streetId, level, place } = pitch;
  const { now } = player;
  const shift = (id * 2_220_000) % STALL_TIME;
  const startTime = Math.floor((now - shift) / STALL_TIME) * STALL_TIME + shift;
  const draw = chance(id * 1000 + startTime / STALL_TIME);
  const hold = { holderId: 0, startTime, endTime: startTime + STALL_TIME, looted: 0, life: unhurt(), safeUntil: 0 };
  if (draw() * 100 < EMPTY[level - 1]!) return hold;
  const turn = Math.floor(startTime / STALL_TIME);
  if (areaId !== KF_ARENA) return { ...hold, holderId: people[(id * 7 + turn * 31) % people.length]?.playerId ?? 0 };
  const share = people.length / PLACES;
  const { start, end } = weekOf(now);
  return {
    ...hold,
    startTime: Math.max(startTime, start),
    endTime: Math.min(hold.endTime, end),
    holderId: people[(place - 1) * share + ((streetId * 5 + turn * 3) % share)]!.playerId,
  };
}

/** As it was when something last happened to it. */
export const keptHold = (player: Player, { id }: Pitch): Hold | undefined => stalls.see(player, id);

export function holdOf(player: Player, pitch: Pitch, people = peopleAt(player, pitch.areaId)): Hold {
  const saved = keptHold(player, pitch);
  return saved && saved.endTime > player.now ? saved : visitorAt(player, pitch, people);
}

/** Notes what has happened to a stall. */
export const setHold = (player: Player, { id }: Pitch, hold: Hold) =>
  Object.assign(stalls.of(player, id), { ...hold, id });

export const leave = (player: Player, stallId: number) => stalls.remove(player, stallId);

export const pitchesOf = (areaId: number, streetId: number) =>
  Array.from({ length: PLACES }, (_, i) => pitchOf(stallIdOf(areaId, streetId, i + 1))!);

/** Somebody's people when nobody plays him. */
function crewOf(playerId: number) {
  const talents = TalentRefMgr.it.getAllRefs();
  const first = Math.floor(chance(playerId)() * talents.length);
  return Array.from({ length: GUARDS }, (_, i) => talents[(first + i * 5) % talents.length]!.refId);
}

/** What it takes to hold a stall of this city, where the regulars help their keeper. */
export const strengthOf = ({ areaId, level }: Pitch) =>
  Math.round(StallAreaRefMgr.it.getStallAreaRefById(areaId)!.power * STRENGTH[level - 1]!);

/** Six people whom somebody sends to a stall of that kind. */
export function crewFor(player: Player, playerId: number, pitch: Pitch, times = 1): Team {
  const neighbour = neighbourOf(player, playerId);
  if (neighbour) {
    const talentRefIds = neighbour.talentRefIds.slice(0, GUARDS);
    return neighbour.team({ power: Math.round(neighbour.power * HALF * times), talentRefIds });
  }
  const { nickname, level, identityRefId, playerPersonality } = player.world.players.get(playerId)!;
  const figure = playerPersonality.find(({ type }) => type === net.CmdPlayerPersonalityType.avatar)?.refId ?? 1;
  const power = Math.round(strengthOf(pitch) * times);
  const talentRefIds = crewOf(playerId);
  return madeTeam({ playerId, nickname, level, identityRefId, figure, playerPersonality, power, talentRefIds });
}

/** Somebody who stands at a stall or wants one, from here or from another town. */
export function describeKeeper(player: Player, playerId: number) {
  const one = player.world.players.get(playerId);
  const neighbour = one ? undefined : neighbourOf(player, playerId);
  return {
    serverId: neighbour?.serverId ?? player.world.serverId,
    playerName: one?.nickname ?? neighbour?.playerName ?? '',
    playerPersonality: one?.playerPersonality ?? neighbour?.playerPersonality ?? [],
    guildId: one?.guildId ?? neighbour?.guildId ?? 0,
    guildName: one ? guildNameOf(one) : (neighbour?.guildName ?? ''),
  };
}

/** Everything about a stall as it stands now; without a keeper it is free. */
export function standAt(player: Player, pitch: Pitch) {
  const hold = holdOf(player, pitch);
  const { holderId } = hold;
  const owner = player.world.players.get(holderId);
  const run = Object.values(owner?.stallRuns ?? {}).find(({ stallId }) => stallId === pitch.id);
  return {
    pitch,
    hold,
    holderId,
    /** Set when somebody plays who holds it. */
    run,
    takings: holderId ? takingsOf(run ?? { ...hold, income: pitch.income }, player.now) : 0,
    ...describeKeeper(player, holderId),
    /** Worked out when they are asked for. */
    get guards() {
      if (!holderId) return undefined;
      return owner && run ? squadOf(owner, run.talents) : crewFor(player, holderId, pitch);
    },
  };
}
export type Stand = ReturnType<typeof standAt>;
