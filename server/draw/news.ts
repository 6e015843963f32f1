import type { net } from '@gen/net';
import type { Pool, Prize } from '@/game/view/draw/drawRules';
import { pick } from '@/qj/util/chance';
import type { Player } from '../Player';
import { shared } from '../records';
import { momentOf, onLife } from '../residents';

/** Of a pool one remembers so many great prizes. */
const LOGGED = 10;
/** Of a hundred residents so many draw one in a day. */
const LUCKY = 4;

/** Who has drawn what is promised, by the pool's key. */
const board = shared('drawNews', { pools: {} as Record<string, { until: number; news: net.ICmdDrawNews[] }> });

export const isGreat = ({ sure }: Pool, { grade }: Prize) => !!sure && grade >= sure.grade;

/** The others read of it where one draws. */
export function tellDraw(player: Player, { key, until = 0 }: Pool, reward: string) {
  const { pools } = board.of(player);
  for (const old in pools) if (pools[old]!.until && pools[old]!.until <= player.now) delete pools[old];
  const news = { playerName: player.nickname, reward, time: momentOf(player) };
  pools[key] = { until, news: [news, ...(pools[key]?.news ?? [])].slice(0, LOGGED) };
}

export const newsOf = (player: Player, key: string) => board.see(player, 0)?.pools[key]?.news ?? [];

const lotteries: ((player: Player) => Pool[])[] = [];

/** A lottery in which residents take part: from which pools one can draw now. */
export const onLottery = (pools: (player: Player) => Pool[]) => lotteries.push(pools);

onLife((resident, draw) => {
  for (const pool of lotteries.flatMap(pools => pools(resident))) {
    const prize = draw(1, 100) <= LUCKY && pick(pool.prizes.filter(one => isGreat(pool, one)));
    if (prize) tellDraw(resident, pool, prize.reward);
  }
});
