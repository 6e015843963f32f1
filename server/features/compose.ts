/*
 * Turns goods into others by recipe and back again. Both ways check the recipe and the count, take
 * payment, then grant; composing finds the recipe by its own id, splitting by the thing it
 * produces.
 */
import { eOpenRefId } from '@/data/constants';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { type Door, feature } from '../feature';
import { timesCell } from '../items';
import { ResultCode, refuse } from '../refuse';

const door: Door = { fnId: eOpenRefId.bagFormationDecompose, looks: [] };

export const compose = feature(door, {
  ItemCompound(player, { refId, count }) {
    const recipe = ItemComposeRefMgr.it.getItemComposeRefById(refId);
    // Written as a negation so that NaN is refused along with zero and negative counts.
    if (!recipe || !(count > 0)) refuse(ResultCode.badRequest);
    player.pay(timesCell(recipe.consumeGoods, count));
    return { reward: player.grant(timesCell(recipe.targetGoods, count)) };
  },

  /** Takes things apart that were composed; half of what went into them comes out. */
  ItemSplit(player, { split }) {
    const reward = split.flatMap(({ refId, count }) => {
      const recipe = ItemComposeRefMgr.it.getRecipeOf(refId);
      if (!recipe || !(count > 0)) refuse(ResultCode.badRequest);
      player.pay(timesCell(recipe.targetGoods, count));
      // A recipe of 10 flowers returns 5 for one basket.
      return player.grant(timesCell(recipe.consumeGoods, count / 2));
    });
    return { reward };
  },
});
