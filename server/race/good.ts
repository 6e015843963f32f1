import type { Measure } from '../contests';
import type { Stats } from '../stats';

/**
 * What a good player does in a day, by the figures that races count: somebody who looks in four times and leaves nothing
 * undone, as `npm run economy` plays him. Of what grows with the player it is the part by which it grows.
 */
export const GOOD_A_DAY: Partial<Record<keyof Stats, Measure>> = {
  makeMoneySpeed: [
    [60, 0.35],
    [115, 0.12],
    [127, 0.032],
    [140, 0.011],
    [165, 0.004],
  ],
  talentPower: [
    [60, 0.2],
    [97, 0.065],
    [115, 0.035],
    [140, 0.018],
    [170, 0.01],
  ],
  petPower: [
    [95, 0.13],
    [110, 0.055],
    [130, 0.035],
    [150, 0.02],
  ],
  vehiclePower: [
    [95, 0.2],
    [110, 0.1],
    [130, 0.055],
    [150, 0.027],
  ],
  workersHired: [
    [60, 300],
    [100, 100],
    [115, 50],
    [150, 30],
  ],
  diamondsSpent: [
    [95, 2600],
    [110, 1700],
    [130, 1250],
    [150, 1000],
  ],
  goldSpent: [
    [95, 1500],
    [135, 1100],
    [150, 300],
  ],
  intelligenceSpent: 1000,
  coinsOpened: 20,
  goodsBought: 80,
  itemsUsed: 110,
  celebrations: 14,
  guildBuilds: 7,
  talentRecruits: 19,
  petHatches: 4,
  charmGiven: 130,
  arenaWins: 10,
  wishes: 6,
  soulmateMeetings: 10,
  soulmateDates: 10,
  soulmateIntimacy: 450,
  productsDeveloped: 3.7,
  farVisits: 10,
  shopEvents: 40,
  livesSold: 22,
  talentTrainings: 85,
  petMeals: 4,
  farmHarvests: 18,
  observatoryStars: 60,
};
