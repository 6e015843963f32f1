import { forReading } from './engine/Remembered';
import { FOR_ALL, feature } from './feature';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

/**
 * What is known of each player since he came to the city. Tasks and achievements name these figures in their tables:
 * a feature that does what a figure counts has to record it.
 */
export const NOTHING_DONE = {
  /** Days on which he was here. */
  loginDays: 0,
  playerLevel: 0,
  shopsBought: 0,
  shopExtensions: 0,
  /** The highest level that one of his shops has. */
  shopLevel: 0,
  workersHired: 0,
  furnitureBought: 0,
  celebrations: 0,
  basketsGiven: 0,
  shopEvents: 0,
  itemsUsed: 0,
  goodsBought: 0,
  blessings: 0,
  manorFurnitureMade: 0,
  talentsJoined: 0,
  talentsStationed: 0,
  talentRecruits: 0,
  /** The highest level and star that one of his talents has, and the most that those in the line-up were worth. */
  talentLevel: 0,
  talentStar: 0,
  talentPower: 0,
  /** The most that his pets at work and his vehicles were ever worth. */
  petPower: 0,
  vehiclePower: 0,
  talentTrainings: 0,
  /** Stages and chapters of the mainline that are done. */
  stages: 0,
  chapters: 0,
  suits: 0,
  /** Different pieces that he owns. */
  clothes: 0,
  /** The most likes that one of his shows got. */
  showLikes: 0,
  wishes: 0,
  petHatches: 0,
  soulmateMeetings: 0,
  soulmateGifts: 0,
  /** How much closer he has come to all of them together. */
  soulmateIntimacy: 0,
  soulmateDates: 0,
  /** Found on the islands of treasures. */
  treasures: 0,
  honeyClubStars: 0,
  /** Won at the observatory, those of known stages too. */
  observatoryStars: 0,
  vehicles: 0,
  vehicleLevel: 0,
  /** Days on which a partner drove to work. */
  rides: 0,
  arenaWins: 0,
  /** Stages of the live sale with an s or better. */
  saleStages: 0,
  identity: 0,
  productsDeveloped: 0,
  guildLevel: 0,
  guildBuilds: 0,
  /** Peddlers with whom he has bargained for his guild. */
  bargains: 0,
  manorProsperity: 0,
  arenaLosses: 0,
  messages: 0,
  horns: 0,
  /** Red packets that he handed out, in which he had the most luck, and for which he came too late. */
  packetsSent: 0,
  luckiest: 0,
  packetsMissed: 0,
  /** Days at whose end he was still here. */
  midnights: 0,
  pranks: 0,
  pranksSuffered: 0,
  flowersGiven: 0,
  flowersReceived: 0,
  /** What his flowers have made of others. */
  charmGiven: 0,
  friends: 0,
  /** The most that one friend is worth to him. */
  fondness: 0,
  invitees: 0,
  /** The most that his shops ever earned in a second. */
  makeMoneySpeed: 0,
  /** The most that they ever earned in a minute. */
  minuteIncome: 0,
  yuanPaid: 0,
  /** Visits to famous people elsewhere, and the caravan's deals. */
  farVisits: 0,
  silkRoadDeals: 0,
  petMeals: 0,
  farmHarvests: 0,
  worships: 0,
  /** Streets of customers to whom he sold, and stalls whose takings he fetched. */
  livesSold: 0,
  stallTakings: 0,
  diamondsSpent: 0,
  /** Strings of coins that he has opened. */
  coinsOpened: 0,
  intelligenceSpent: 0,
  goldSpent: 0,
};

export type Stats = typeof NOTHING_DONE;
type Stat = keyof Stats;
type Hearer = (player: Player, stat: Stat, value: number, rise: number) => void;

const hearers: Hearer[] = [];

/** Calls back whenever a figure has risen, within the request that raised it: for tasks and targets. */
export const onStat = (hearer: Hearer) => hearers.push(hearer);

const state = {
  stats: {} as Partial<Stats>,
  /** What came back when something was rebuilt: it has counted already. */
  returned: {} as Record<number, number>,
};

type Kept = typeof state;
declare module './Player' {
  interface Player extends Kept {}
}

export const countOf = (player: Player, stat: Stat) => forReading(() => player.stats[stat] ?? 0);

/** Something was done once more, or several times. */
export const tally = (player: Player, stat: Stat, times = 1) => reach(player, stat, countOf(player, stat) + times);

/** Something was reached; only the highest value counts. */
export function reach(player: Player, stat: Stat, value: number) {
  const rise = value - countOf(player, stat);
  if (rise <= 0) return;
  player.stats[stat] = value;
  for (const hear of hearers) hear(player, stat, value, rise);
}

/** Gives back what went into something that is rebuilt, if the player can hold it. */
export function giveBack(player: Player, itemId: number, count: number) {
  if (count > Number.MAX_SAFE_INTEGER - player.count(itemId)) refuse(ResultCode.purseFull);
  const { returned } = player;
  returned[itemId] = (returned[itemId] ?? 0) + count;
  return player.grant(itemId, count);
}

/** How many of those that are spent now were not given back before: only they count. */
export function spentAnew(player: Player, itemId: number, count: number) {
  const { returned } = player;
  const again = Math.min(returned[itemId] ?? 0, count);
  if (again) returned[itemId]! -= again;
  return count - again;
}

export const stats = feature(FOR_ALL, state, {});
