import { eGetWayType as Way } from '../../src/data/const/getWays';

/** By the way to an activity: a suit for her, one for him. */
type Suits = Record<number, [woman: number, man: number]>;

/** What each feast of clothes brings. */
export const FEAST_SUITS: Suits = {
  [Way.ClothingSpring]: [508089, 508048],
  [Way.ClothingLantern]: [508085, 508100],
  [Way.ClothingHarbour]: [508094, 508104],
  [Way.ClothingMoon]: [508098, 508050],
  [Way.ClothingRose]: [508093, 508077],
  [Way.ClothingStarry]: [508091, 508081],
  [Way.ClothingSnow]: [508092, 508051],
  [Way.ClothingNewYear]: [508095, 508078],
};

/** What is collected under the stars, an edition a line. */
export const STAR_SUITS: Suits = {
  [Way.Observatory1]: [508044, 508081],
  [Way.Observatory2]: [508042, 508080],
  [Way.Observatory3]: [508091, 508082],
  [Way.Observatory4]: [508035, 508099],
  [Way.Observatory5]: [508043, 508083],
  [Way.Observatory6]: [508047, 508052],
};
