/*
 * Gives each building its name, the effects listed in its dialog, and the test whether it can be
 * raised now. The numbers come from the racecourse rules; here they are just put into words.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RacecourseProxy } from './RacecourseProxy';
import {
  buildCost,
  coinBonus,
  isCapped,
  type Levels,
  likedBonus,
  medalBonus,
  placesOf,
  restOf,
  rivalSpeed,
  speedBonus,
  TOP_LEVEL,
  teamsOf,
} from './racecourseRules';

const { stable, pasture, horseRacing, bath, trainingGrounds } = net.RacecourseBuildType;

export const BUILDING_NAMES: Readonly<Record<number, string>> = {
  [stable]: Language.p603,
  [pasture]: Language.p604,
  [horseRacing]: Language.p605,
  [bath]: Language.p606,
  [trainingGrounds]: Language.p607,
};

/**
 * The levels are passed in, not read from the proxy, so that the dialog can also ask about a level
 * not yet built.
 */
type Effect = [name: string, show: (levels: Levels) => string];

/**
 * Turns a factor into a gain: 1.25 gives +25% and 1.075 gives +7.5%. Number drops the zero that
 * toFixed leaves in "25.0".
 */
const percent = (ratio: number) => `+${Number(((ratio - 1) * 100).toFixed(1))}%`;
/**
 * For example, 5,400,000 ms is one full hour and 1,800,000 ms over, shown as 1时30分.
 */
const hours = (ms: number) => `${Math.floor(ms / 3_600_000)}时${Math.round((ms % 3_600_000) / 60_000)}分`;

/** What a building does. */
export const EFFECTS: Readonly<Record<number, Effect[]>> = {
  [stable]: [
    ['每队座驾', levels => `${placesOf(levels)}辆`],
    ['全队速度', levels => percent(speedBonus(levels))],
  ],
  [pasture]: [['赛车币奖励', levels => percent(coinBonus(levels))]],
  [horseRacing]: [
    [Language.languageStable.officeOtherStructureMaxLevel, levels => `${levels[horseRacing]}级`],
    ['奖章与队伍', levels => `${percent(medalBonus(levels))} ${teamsOf(levels).length}队`],
    ['对手时速', levels => `${Math.round(rivalSpeed(levels))}`],
  ],
  [bath]: [['赛后泡澡', levels => hours(restOf(levels))]],
  [trainingGrounds]: [['合天气的座驾', levels => percent(likedBonus(levels))]],
};

export function canBuild(type: net.RacecourseBuildType) {
  const { levels } = RacecourseProxy.re;
  const level = levels[type]!;
  const money = ItemProxy.re.getCount(eCURRENCY_INITIAL_TYPE.HORSE_MONEY);
  // The price is looked up last, so it isn't asked for at the top level. The dialog rules out the
  // first two cases itself, so a false there means too little money.
  return level < TOP_LEVEL && !isCapped(type, levels) && money >= buildCost(type, level);
}
