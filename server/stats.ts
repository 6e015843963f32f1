import { feature } from './feature';
import type { Player } from './Player';

/**
 * What is known of each player since he came to the city. Tasks and achievements name these figures in their tables:
 * a feature that does what a figure counts has to record it.
 */
export interface Stats {
  /** Days on which he was here. */
  loginDays: number;
  playerLevel: number;
  shopsBought: number;
  shopExtensions: number;
  /** The highest level that one of his shops has. */
  shopLevel: number;
  workersHired: number;
  furnitureBought: number;
  celebrations: number;
  basketsGiven: number;
  shopEvents: number;
  itemsUsed: number;
  goodsBought: number;
  blessings: number;
  manorFurnitureMade: number;
  talentsJoined: number;
  talentsStationed: number;
  talentRecruits: number;
  /** The highest level and star that one of his talents has, and the most that those in the line-up were worth. */
  talentLevel: number;
  talentStar: number;
  talentPower: number;
  /** The most that his pets at work and his vehicles were ever worth. */
  petPower: number;
  vehiclePower: number;
  talentTrainings: number;
  /** Stages and chapters of the mainline that are done. */
  stages: number;
  chapters: number;
  suits: number;
  /** Different pieces that he owns. */
  clothes: number;
  /** The most likes that one of his shows got. */
  showLikes: number;
  wishes: number;
  petHatches: number;
  soulmateMeetings: number;
  soulmateGifts: number;
  /** How much closer he has come to all of them together. */
  soulmateIntimacy: number;
  soulmateDates: number;
  /** Found on the islands of treasures. */
  treasures: number;
  honeyClubStars: number;
  /** Won at the observatory, those of known stages too. */
  observatoryStars: number;
  vehicles: number;
  vehicleLevel: number;
  /** Days on which a partner drove to work. */
  rides: number;
  arenaWins: number;
  /** Stages of the live sale with an s or better. */
  saleStages: number;
  identity: number;
  productsDeveloped: number;
  guildLevel: number;
  guildBuilds: number;
  /** Peddlers with whom he has bargained for his guild. */
  bargains: number;
  manorProsperity: number;
  arenaLosses: number;
  messages: number;
  horns: number;
  /** Red packets that he handed out, in which he had the most luck, and for which he came too late. */
  packetsSent: number;
  luckiest: number;
  packetsMissed: number;
  /** Days at whose end he was still here. */
  midnights: number;
  pranks: number;
  pranksSuffered: number;
  flowersGiven: number;
  flowersReceived: number;
  /** What his flowers have made of others. */
  charmGiven: number;
  friends: number;
  /** The most that one friend is worth to him. */
  fondness: number;
  invitees: number;
  /** The most that his shops ever earned in a second. */
  makeMoneySpeed: number;
  /** The most that they ever earned in a minute. */
  minuteIncome: number;
  yuanPaid: number;
  /** Visits to famous people elsewhere, and the caravan's deals. */
  farVisits: number;
  silkRoadDeals: number;
  petMeals: number;
  farmHarvests: number;
  worships: number;
  /** Streets of customers to whom he sold, and stalls whose takings he fetched. */
  livesSold: number;
  stallTakings: number;
  diamondsSpent: number;
  /** Strings of coins that he has opened. */
  coinsOpened: number;
  intelligenceSpent: number;
  goldSpent: number;
}

type Stat = keyof Stats;
type Hearer = (player: Player, stat: Stat, value: number, rise: number) => void;

const hearers: Hearer[] = [];

/** Calls back whenever a figure has risen, within the request that raised it: for tasks and targets. */
export const onStat = (hearer: Hearer) => hearers.push(hearer);

const state = { stats: {} as Partial<Stats> };

export const countOf = (player: Player, stat: Stat) => (player as Player & typeof state).stats[stat] ?? 0;

/** Something was done once more, or several times. */
export const tally = (player: Player, stat: Stat, times = 1) => reach(player, stat, countOf(player, stat) + times);

/** Something was reached; only the highest value counts. */
export function reach(player: Player, stat: Stat, value: number) {
  const rise = value - countOf(player, stat);
  if (rise <= 0) return;
  (player as Player & typeof state).stats[stat] = value;
  for (const hear of hearers) hear(player, stat, value, rise);
}

export const stats = feature(state, {});
