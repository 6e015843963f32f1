/*
 * Makes missing furniture, arranges everything owned over the areas, then tries to open further
 * areas and take rewards. buyMaterial fills up the stock before each piece is made, and settle
 * chooses which of the remaining pieces go into an area. The arrangement is redone only in a run
 * that has made something new.
 */
import { hasFunction } from '@server/features/funcOpen';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { NEW_PIECE, settle } from '@/game/view/manor/manorRules';
import type { Hand } from './rounds.ts';

const { GOLD } = eCURRENCY_INITIAL_TYPE;
const SHOP = 28;

/** Makes the pieces that he lacks, the plainest first, and puts them up wherever there is room. */
export function furnishManor(me: Player, { ask, tries }: Hand) {
  if (!hasFunction(me, eOpenRefId.manor)) return;
  const { areaIds } = ask('ManorInfo').manor!;
  const missing = ManorFurnitureRefMgr.it
    .getRefs()
    .filter(({ refId }) => !me.count(refId))
    .sort((a, b) => a.prosperity - b.prosperity);
  const isMade = ({ refId, cost }: (typeof missing)[number]) => {
    buyMaterial(me, cost, tries);
    return tries('ManorMake', { refId, count: 1 });
  };
  // If none is missing or the plainest piece fails, the run ends here, before areas and rewards.
  if (!missing.length || !isMade(missing[0]!)) return;
  // every stops at the first piece that cannot be made. The plainest is left out because the line
  // above has just made it.
  missing.slice(1).every(isMade);
  const pieces = ManorFurnitureRefMgr.it.getRefs().filter(({ refId }) => me.count(refId));
  const rest = pieces.sort((a, b) => b.prosperity - a.prosperity).map(({ refId }) => refId);
  for (const areaId of areaIds!) {
    const furniture = settle(areaId, rest).map(piece => ({ ...piece, id: NEW_PIECE }));
    // A placed piece leaves the list, so the next area cannot use it again. settle must return
    // only pieces from rest, or indexOf gives -1 and splice drops the last entry.
    for (const { refId } of furniture) rest.splice(rest.indexOf(refId), 1);
    tries('ManorArrange', { areaId, furniture });
  }
  for (const { id: areaId } of ManorAreaRefMgr.it.getRefs()) tries('ManorUnlockArea', { areaId });
  for (const { refId: rewardRefId } of ManorRewardRefMgr.it.getRefs()) tries('ManorTakeReward', { rewardRefId });
}

/** What is short comes from the manor's shop, for gold. */
function buyMaterial(me: Player, cost: string, tries: Hand['tries']) {
  // A cost cell such as 1_500_30 asks for 30 of item 500.
  for (const [, itemId, needed] of cost.split(',').map(cell => cell.split('_').map(Number))) {
    const goods = ShopItemRefMgr.it
      .getShopItemRefs(SHOP)
      .find(({ item, price }) => Number(item.split('_')[1]) === itemId && Number(price.split('_')[1]) === GOLD)!;
    const short = needed! - me.count(itemId!);
    // With 30 needed, 12 held and packs of 5, 18 are short and 4 packs are bought. Enough in stock
    // gives zero or less, and no purchase.
    const count = Math.ceil(short / Number(goods.item.split('_')[2]));
    if (count > 0) tries('ShopPurchaseItem', { shopId: SHOP, shopItemRefId: goods.refId, count });
  }
}
