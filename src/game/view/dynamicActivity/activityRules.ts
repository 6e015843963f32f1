import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { timesCell } from '@/data/timesCell';
import { TimerUtils } from '@/qj/util/TimerUtils';

// What the tables of any activity may promise, and what the server keeps of a player in it.

/** How long a count or a limit holds, by the keys of ShopItemBuyTypeLang. Rows without one mean the whole run. */
export const A_DAY = 1;
export const IN_ALL = 2;
export const A_WEEK = 4;

interface Row {
  refId: number;
  reward: string;
  resetType?: number;
}

/**
 * Comes with a reward that nobody claims. {0} is the place for which it is, or how far the player got towards the goal,
 * and {1} what he gets for that.
 */
interface Letter {
  title: string;
  content: string;
}

/** A task, a stage, a level: its reward is for who raises a figure so far. */
export interface GoalRef extends Row {
  /** The id of an item stands for how many of it the player holds. */
  stat: string;
  targetValue: number;
  /** Comes in place of the reward when the player has that already. */
  instead?: string;
  /** Only for who has bought the road. */
  isPaid?: boolean;
  letter?: Letter;
}

/** What comes in gold for each point of an activity that is left when nothing takes them any more. */
export interface Late {
  gold: number;
  from: 'endTime' | 'closeTime';
}

/** A reward as it is paid at that time; `collectorOf` knows the activity of which an item is a point. */
export function rewardAt(
  cell: string,
  now: number,
  collectorOf: (itemId: number) => ({ late?: Late } & Record<Late['from'], number>) | undefined,
) {
  const paid = (part: string) => {
    const [, itemId, count] = part.split('_').map(Number);
    const collector = collectorOf(itemId!);
    const late = collector?.late;
    if (!late || now < collector[late.from]) return part;
    return `${net.CmdItemType.item}_${eCURRENCY_INITIAL_TYPE.GOLD}_${count! * late.gold}`;
  };
  return cell.split(',').map(paid).join(',');
}

/** A goal that says in words what there is to do. */
export interface TaskRef extends GoalRef {
  desc: string;
  /** Jump id of the place where it is done; empty for none. */
  targetLocation: string;
}

/** Something that is sold a few times to each player. Without a cost it is a gift. */
export interface ActivityGoods extends Row {
  cost: string;
  limit: number;
  /** A row of `ProductRef` when it is sold for money; it may have its own for each day's or run's goods. */
  productId?: number;
  /** Tenths of the cost for each purchase, the first one first: it falls. */
  falling?: readonly number[];
  /** Only from this VIP level on. */
  vip?: number;
}

/** What so many more cost whoever has bought some of them. */
export function costFor({ cost, falling }: Pick<ActivityGoods, 'cost' | 'falling'>, bought: number, count = 1) {
  const tenths = falling?.slice(bought, bought + count).reduce((sum, one) => sum + one, 0);
  return timesCell(cost, tenths === undefined ? count : tenths / 10);
}

/** What the places from the first to the last one get, by a figure. */
export interface PlaceRef {
  stat: string;
  /** Whose place it is, when not the player's own: everybody gets it who has added something. */
  by?: 'guild' | 'town' | 'president';
  rank1: number;
  rank2: number;
  reward: string;
  letter?: Letter;
}

export const placeKey = ({ stat, by }: Pick<PlaceRef, 'stat' | 'by'>) => by ?? stat;

/** In a race of guilds: the figure that holds what somebody has added for one of them. */
export const inNameOf = (stat: string, guildId: number) => `${stat}@${guildId}`;

/**
 * In a race by what grows with the player: the figure that holds how many hundredths he has gained of what a good player
 * of his level gains in its days.
 */
export const shareOf = (stat: string) => `${stat}%`;
export const isShare = ({ stat }: Pick<GoalRef, 'stat'>) => stat.endsWith('%');
/** Such goals lie at whole tenths. */
export const writeShare = (target: number) => `抵好手${'一两三四五六七八九十'[target / 10 - 1]}成`;

type Counts = Record<string, number>;

/** How often something was taken, and when last. */
type Purchases = Record<number, { times: number; at: number } | undefined>;

/** What the server keeps of a player in every activity. */
export interface Progress {
  /** How far he has raised each figure that its tables name: in the whole run, today, and since Monday. */
  done: Counts;
  today: Counts;
  thisWeek: Counts;
  /** Rewards and goods that he has taken, by table and row. A place is taken by its first rank. */
  taken: Record<string, Purchases | undefined>;
  /** The final places that were rewarded, by `placeKey`; 0 for none. */
  places: Counts;
}

export const freshProgress: Progress = { done: {}, today: {}, thisWeek: {}, taken: {}, places: {} };

/** Counts what the player has paid for an activity's road. */
export const ROAD_BOUGHT = 'roadBought';
export const isLocked = ({ done }: Progress, { isPaid }: GoalRef) => !!isPaid && !done[ROAD_BOUGHT];

export function doneFor({ done, today, thisWeek }: Progress, { stat, resetType }: GoalRef) {
  const counts = resetType === A_DAY ? today : resetType === A_WEEK ? thisWeek : done;
  return counts[stat] ?? 0;
}

const sinceWhen = (time: number, resetType?: number) =>
  resetType === A_DAY ? TimerUtils.zeroPoint(time) : resetType === A_WEEK ? TimerUtils.formatTimeWeekly(1, time) : 0;

/** Whether what ends then is still there tomorrow: only then is anybody told to come back. */
export const lastsTomorrow = ({ endTime }: { endTime: number }, now: number) =>
  endTime > TimerUtils.zeroPoint(now) + TimerUtils.oneDayMilliseconds;

/** How often a row can still be taken. */
export function leftOf(row: Row & { limit?: number }, purchases: Purchases | undefined, now: number) {
  const { refId, limit = 1, resetType } = row;
  const last = purchases?.[refId];
  const isOld = !last || sinceWhen(last.at, resetType) !== sinceWhen(now, resetType);
  return isOld ? limit : Math.max(limit - last.times, 0);
}

// A table is what its rows are.
export const isGoal = (row: object): row is GoalRef => 'targetValue' in row;
export const isPlace = (row: object): row is PlaceRef => 'rank1' in row;
export const isGoods = (row: object): row is ActivityGoods => 'limit' in row;

export const rowOfPlace = (rows: readonly object[], place = 0) =>
  rows.filter(isPlace).find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
