/*
 * Works out what a dish is to the player at this moment, and what a tap on it does. stateOfFood
 * weighs the player's record and the feast against the server's clock; tasteFood then eats,
 * explains or declines. Both need a feast and a player record in GuildFeastProxy.
 */
import type { GuildFeastFoodRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildFeastFoodTips } from './GuildFeastFoodTips';
import { GuildFeastProxy } from './GuildFeastProxy';
import { servedAt } from './guildFeastRules';

export enum FoodState {
  /** Nobody has brought enough for it. */
  missing,
  /**
   * Enough has been brought, but it is not served yet, or the feast is over.
   */
  waiting,
  ready,
  eaten,
}

export function stateOfFood(food: GuildFeastFoodRef) {
  const { info } = GuildFeastProxy.re.getGuildFeastVO()!;
  // Asked first, so that an eaten dish stays eaten after endTime.
  if (GuildFeastProxy.re.getPlayerInfo()!.foods.includes(food.refId)) return FoodState.eaten;
  if (info.heat < food.heat) return FoodState.missing;
  const now = TimerUtils.serverTime;
  // Served at 18:30 in a feast that ends at 20:00, a dish is ready from 18:30 until just before
  // 20:00.
  return now >= servedAt(info.startTime, food) && now < info.endTime ? FoodState.ready : FoodState.waiting;
}

export const FOOD_TEXTS = {
  [FoodState.missing]: '食材不够',
  [FoodState.waiting]: Language.m71,
  [FoodState.ready]: Language.m70,
  [FoodState.eaten]: Language.m72,
};

/** Eats a dish that is on the table; of others the player reads what they are. */
export async function tasteFood(food: GuildFeastFoodRef) {
  const state = stateOfFood(food);
  if (state === FoodState.eaten) return UIHelper.showTips(Language.m72);
  if (state !== FoodState.ready) return ViewMgr.it.push(GuildFeastFoodTips, food);
  showReward((await GuildFeastProxy.re.sendGuildFeastEatReq(food.refId)).reward);
}
