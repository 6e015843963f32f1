import type { net } from '@gen/net';
import { doneFor, type Progress, ROAD_BOUGHT } from '@/game/view/dynamicActivity/activityRules';
import type { RoadTheme, StoneRef } from '@/game/view/road/roadRules';

/** What a fund costs: money, or diamonds. */
export const FOR_MONEY = 0;
export const FOR_ITEMS = 1;
/** Each goal has something for everybody, too. */
export const ALSO_FREE = 2;

/** A fund: one page of its kind. */
export interface FundTypeRef {
  refId: number;
  /** The kind: a key of `FUND_TITLES`. */
  type: number;
  page: number;
  name: string;
  fundDesc: string;
  bg: RoadTheme;
  /** A picture of `art/growFund`. */
  imgTitle: string;
  /** What its rewards are worth in all, in diamonds. */
  value: number;
  priceType: number;
  rewardType: number;
  productId?: number;
  cost: string;
}

export interface FundTaskRef extends StoneRef {
  /** What is to be done. */
  desc: string;
  /** Jump id of the place where it is done. */
  targetLocation: string;
}

/** The tables of a fund. */
export type GrowFundRefs = {
  growFundTypeRef: FundTypeRef[];
  growFundFreeRef: StoneRef[];
  growFundTaskRef: FundTaskRef[];
};

export const FUND_ROAD = ['growFundFreeRef', 'growFundTaskRef'] satisfies (keyof GrowFundRefs)[];

/** What somebody has of a fund, by what he did and took there. */
export function fundInfoOf(
  activityId: string,
  { type }: FundTypeRef,
  [goal]: readonly FundTaskRef[],
  progress: Progress,
): net.ICmdDynamicGrowFundInfo {
  const [free, paid] = FUND_ROAD.map(table => Object.keys(progress.taken[table] ?? {}).map(Number));
  return {
    activityId,
    type,
    buy: !!progress.done[ROAD_BOUGHT],
    receivedId: paid!,
    freeReceivedId: free!,
    progress: doneFor(progress, goal!),
  };
}
