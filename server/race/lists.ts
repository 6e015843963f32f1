import type { net } from '@gen/net';
import type { Activity } from '../activities';
import { Player } from '../Player';
import { onList } from '../ranks';
import { standingsOf } from './standings';

/** Lets a ranking list of the city show the race that is run in these days. */
export const onRace = (type: net.CmdRankType, find: (player: Player) => Activity | undefined) =>
  onList(type, (player, size) => {
    const race = find(player);
    if (!race) return { rows: [], place: -1, score: 0 };
    const { people, me } = standingsOf(player, race, size);
    const rows = people.flatMap(({ one, score: value }) => (one instanceof Player ? [{ one, value }] : []));
    return { rows, place: me?.rank ?? -1, score: me?.score ?? 0 };
  });
