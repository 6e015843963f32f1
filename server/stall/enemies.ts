import type { net } from '@gen/net';
import { KFStallRefMgr, StallAreaRefMgr, StallStreetRefMgr } from '@/data/ref/StallRefs';
import { KF_ARENA } from '@/game/view/stall/stallRules';
import { membersOf, seeGuild } from '../guilds';
import type { Player } from '../Player';
import { describeKeeper, holdOf, peopleAt, pitchesOf } from './stands';

/** Of each kind so many are named, the most eager first. */
const NAMED = 20;

/** Where people stand in the markets of the city, and in that of all towns. */
function standing(player: Player) {
  const areas = [
    ...StallAreaRefMgr.it.getRefs().map(({ refId }) => [refId, StallStreetRefMgr.it.getStreetsOfArea(refId)] as const),
    [KF_ARENA, KFStallRefMgr.it.getRefs()] as const,
  ];
  const held = areas.flatMap(([areaId, streets]) => {
    const people = peopleAt(player, areaId);
    const pitches = streets.flatMap(({ refId }) => pitchesOf(areaId, refId));
    return pitches.map(pitch => [holdOf(player, pitch, people).holderId, pitch.id] as const);
  });
  return new Map(held);
}

/** Who came for the stalls of these people, as their reports tell it. */
function attackersOf(player: Player, keepers: readonly Player[], places: Map<number, number>): net.IStallEnemy[] {
  const attacks = new Map<number, number>();
  for (const { playerId: keeperId, stallHistory } of keepers) {
    for (const { playerId, defPlayerId } of stallHistory) {
      if (defPlayerId === keeperId && playerId !== player.playerId)
        attacks.set(playerId, (attacks.get(playerId) ?? 0) + 1);
    }
  }
  return [...attacks]
    .sort(([, a], [, b]) => b - a)
    .slice(0, NAMED)
    .map(([playerId, count]) => ({
      ...describeKeeper(player, playerId),
      playerId,
      attacks: count,
      stallRefId: places.get(playerId),
    }));
}

export function enemiesOf(player: Player) {
  const places = standing(player);
  const guild = seeGuild(player);
  const others = guild ? membersOf(player, guild).filter(one => one !== player) : [];
  return { own: attackersOf(player, [player], places), guild: attackersOf(player, others, places) };
}
