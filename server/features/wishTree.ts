import type { net } from '@gen/net';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

interface Pool {
  freeTime: (player: Player) => number;
  /** Takes the price and gives what was drawn. */
  draw: (player: Player, costType: net.WishTreeCostType) => net.ICmdItemVO[];
}

const pools = new Map<number, Pool>();

/** A feature from whose pool the players draw, by its row in PoolInfoRef. */
export const onPool = (refId: number, pool: Pool) => pools.set(refId, pool);

const poolOf = (refId: number) => pools.get(refId) ?? refuse(ResultCode.badRequest);

export const wishTree = feature({
  WishTreeInfo: (player, { refId }) => ({ refId, freeTime: poolOf(refId).freeTime(player) }),

  WishTree(player, { refId, costType }) {
    const pool = poolOf(refId);
    return { refId, reward: pool.draw(player, costType), freeTime: pool.freeTime(player) };
  },
});
