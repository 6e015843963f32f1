import { CmdCode } from '@gen/net';
import { WishType } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import type { Stage } from '@/game/view/draw/drawOn';
import { isHeld, type Pool, type Prize } from '@/game/view/draw/drawRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { WishMood, WishScene } from './item/WishScene';
import { WishTreeProxy } from './WishTreeProxy';

/** A kind of wish: where one draws, and in which light the tree stands. */
export interface Tree {
  stage: Stage;
  mood: WishMood;
  /** The badges of a free wish and of ten at once. */
  free: string;
  ten: string;
}

/** The suit to which a piece belongs, or which it is; 0 for none. */
export const suitOf = (itemId: number) =>
  ClothingSuitRefMgr.it.getClothingSuitRefById(itemId)?.refId ??
  ClothingRefMgr.it.getClothingRefById(itemId)?.suitRefId ??
  0;

/** The suits of which something hangs in the tree, those that the player lacks first. */
export function suitsIn({ prizes }: Pool) {
  const ids = prizes.flatMap(({ reward }) => ItemUtils.design2itemList(reward).map(item => suitOf(item.itemRefId)));
  const isWorn = (suitId: number) => ClothingSuitRefMgr.it.getPieces({ refId: suitId }).every(ItemUtils.getResItemNum);
  const suits = [...new Set(ids)].filter(Boolean);
  return [...suits.filter(id => !isWorn(id)), ...suits.filter(isWorn)];
}

/** Hair and make-up look odd where nobody wears them. */
const HEADS = [11, 21];
const isHead = ({ reward }: Prize) =>
  HEADS.includes(ClothingRefMgr.it.getClothingRefById(Number(reward.split('_')[1]))?.typeRefId ?? 0);

/** What players look at first: the best, and of the like ones what they lack. */
export function bestOf({ prizes }: Pool) {
  const rank = (prize: Prize) =>
    prize.grade * 4 - (isHead(prize) ? 2 : 0) - (isHeld(prize, ItemUtils.getResItemNum) ? 1 : 0);
  return [...prizes].sort((a, b) => rank(b) - rank(a));
}

export const MOODS: Record<WishType, WishMood> = {
  [WishType.DIAMAND]: 'dusk',
  [WishType.SILVER]: 'silver',
  [WishType.CARD]: 'blossom',
};

export const wishStage = (kind: WishType, scene: () => WishScene | undefined): Stage => ({
  pool: WishTreeProxy.re.getPool(kind),
  refId: kind,
  code: CmdCode.WishTree,
  send: costType => WishTreeProxy.re.sendWish(kind, costType),
  play: async drawn => scene()?.play(drawn),
  skipKey: UserLocalStore.Wish_Ani_Skip,
  dialog: async () => (await import('./WishTreeDressDetailDialog')).WishTreeDressDetailDialog,
});
