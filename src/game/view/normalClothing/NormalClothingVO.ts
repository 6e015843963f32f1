/*
 * Shapes what NormalClothingProxy builds and the views and rows of the clothing activity draw. A
 * gift, an article or a task keeps its table row in ref and adds what depends on the player.
 * activityId goes along, so that a row can send its request by itself.
 */
import type { net } from '@gen/net';
import type { ActivityGoods, PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { ClothingConfigRef, ClothingGiftRef, ClothingTaskRef } from './clothingRules';

export interface NormalClothingVO {
  info: DynamicActivityVO;
  config: ClothingConfigRef;
  rankRefList: readonly PlaceRef[];
}

interface Limits {
  canBuyMax: number;
  sellout: boolean;
}

/** A gift pack: free, or paid with items. */
export interface NormalClothingGiftVO extends Limits {
  activityId: string;
  name: string;
  ref: ClothingGiftRef;
  free: boolean;
  showRp: boolean;
}

/**
 * buyType is the row's resetType, or IN_ALL where it has none, so readers need no fallback.
 */
export interface NormalClothingShopVO extends Limits {
  activityId: string;
  ref: ActivityGoods & { buyType: number };
}

export interface NormalClothingTaskVO {
  activityId: string;
  ref: ClothingTaskRef;
  desc: string;
  progress: number;
  targetValue: number;
  state: net.TaskState;
  reward: string;
  targetLocation: string;
}
