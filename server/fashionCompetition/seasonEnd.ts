import type { net } from '@gen/net';
import { FashionRankRewardRefMgr } from '@/data/ref/FashionRankRewardRefMgr';
import { season, seasonAt } from '@/game/view/fashionCompetition/seasons';
import { writePlace } from '../features/email';
import { listOf } from '../grow';
import type { Player } from '../Player';
import { shared } from '../records';

const PLACES = 100;
/** Seasons that are remembered. */
const REMEMBERED = 20;

/** An outfit in the competition; `appeal` is how well it suits the theme. */
export const newEntry = { season: 0, look: [] as number[], likes: 0, appeal: 0 };

/** Seasons that are over, by their number: the best first. */
const seasons = shared('fashionSeasons', { places: listOf({ playerId: 0, likes: 0, look: [] as number[] }) });

/** Whoever is asked first after a season notes how it ended. */
function placesOf(player: Player, id: number) {
  const known = seasons.find(player, id);
  if (known) return known.places;
  const rivals = player.everybody.filter(({ fashion }) => fashion.season === id && fashion.likes > 0);
  for (const old of seasons.all(player)) if (old.id <= id - REMEMBERED) seasons.remove(player, old.id);
  const record = seasons.of(player, id);
  record.places = rivals
    .sort((a, b) => b.fashion.likes - a.fashion.likes || a.playerId - b.playerId)
    .slice(0, PLACES)
    .map(({ playerId, fashion: { likes, look } }) => ({ playerId, likes, look }));
  return record.places;
}

/** Pays who took part in a season that is over, and lets him take part in the next one. */
export function settleSeason(player: Player) {
  const { season: id, likes } = player.fashion;
  if (!id || id >= seasonAt(player.now).id) return;
  const place = placesOf(player, id).findIndex(({ playerId }) => playerId === player.playerId) + 1;
  const reward = FashionRankRewardRefMgr.it.getRewardOfPlace(place);
  if (reward) writePlace(player, '时装大赛名次', place, { theme: season(id).theme.name, likes, reward });
  player.fashion = structuredClone(newEntry);
}

/** A clock that was set back begins a season again. */
export const reopen = (player: Player, id: number) => seasons.remove(player, id);

const describe = (player: Player, id: number): net.ICmdFashionEntry[] => {
  const people = player.world.players;
  return (seasons.find(player, id)?.places ?? []).flatMap(({ playerId, likes, look }) => {
    const one = people.get(playerId);
    return one ? { playerId, likes, playerName: one.nickname, look: { clothingRefId: look }, season: id } : [];
  });
};

export function lastRanking(player: Player) {
  const last = seasonAt(player.now).id - 1;
  if (player.everybody.some(({ fashion }) => fashion.season === last)) placesOf(player, last);
  return describe(player, last);
}

/** The winners of the seasons before the last one, latest first. */
export const champions = (player: Player) =>
  seasons
    .all(player)
    .filter(({ id }) => id < seasonAt(player.now).id - 1)
    .sort((a, b) => b.id - a.id)
    .flatMap(({ id }) => describe(player, id).slice(0, 1));
