/*
 * Answers the wish requests for whatever pool is registered under the refId, be it one of the
 * three kinds added here or one that another module adds through onPool. The tree gives the
 * player's pool, drawFrom draws from it, and the free time is looked up by the pool's key.
 */
import { eOpenRefId, WishType } from '@/data/constants';
import type { Pool } from '@/game/view/draw/drawRules';
import { isMale, wishPool } from '@/game/view/wishtree/wishRules';
import { onLottery } from '../draw/news';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { drawFrom, freeTimeOf } from './draw';
import { checkOpen } from './funcOpen';

interface Tree {
  fnId: eOpenRefId;
  pool: (player: Player) => Pool;
  /** What else a draw does. */
  drawn?: (player: Player, times: number) => void;
}

const trees = new Map<number, Tree>();

/** A feature from whose pool the players draw by the requests of the wish tree: by its row in PoolInfoRef. */
export const onPool = (refId: number, tree: Tree) => trees.set(refId, tree);

for (const kind of [WishType.DIAMAND, WishType.SILVER, WishType.CARD]) {
  onPool(kind, {
    fnId: eOpenRefId.wishTree,
    // Worked out at each request, since the pool depends on the player.
    pool: player => wishPool(kind, isMale(player)),
    drawn: (player, times) => tally(player, 'wishes', times),
  });
}

onLottery(player => [wishPool(WishType.DIAMAND, isMale(player))]);

const treeOf = (refId: number) => trees.get(refId) ?? refuse(ResultCode.badRequest);

export const wishTree = feature(FOR_ALL, {
  WishTreeInfo: (player, { refId }) => ({ refId, freeTime: freeTimeOf(player, treeOf(refId).pool(player).key) }),

  WishTree(player, { refId, costType }) {
    const { fnId, pool, drawn } = treeOf(refId);
    // The feature itself is open to all, so each tree's own opening is checked here, before the
    // draw takes a price.
    checkOpen(player, fnId);
    const from = pool(player);
    const { prizes, reward } = drawFrom(player, from, costType);
    drawn?.(player, prizes.length);
    // Read after the draw, so that the answer already reflects it.
    return { refId, reward, freeTime: freeTimeOf(player, from.key) };
  },
});
