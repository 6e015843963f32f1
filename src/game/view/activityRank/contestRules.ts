import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { Pool, Prize } from '@/game/view/draw/drawRules';
import type { ActivityGoods, GoalRef, PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

// The tables of the daily contests, and how the table turns: for the server and the screens.

/** One more than there are contests: the last one is what comes when nobody contends any more. */
export interface ContestDayRef {
  refId: number;
  name: string;
  /** What is counted. */
  text: string;
  /** How one gets ready for it on the day before. */
  eve: string;
  /** What the two say about it, and who loses it says at supper. */
  his: string;
  hers: string;
  lost: string;
}

export interface DishRef extends Prize {
  /** What it counts among those who draw. */
  score: number;
}

export interface NamedGoods extends ActivityGoods {
  name: string;
  text: string;
  /** What is asked for it, of ten parts of its worth. */
  tenths?: number;
}

export interface ChargeRef extends GoalRef {
  name: string;
}

export interface ContestRefs {
  activityRankDayRef: ContestDayRef[];
  activityRankDishRef: DishRef[];
  activityRankBoxRef: GoalRef[];
  activityRankTurnRef: PlaceRef[];
  activityRankGiftRef: NamedGoods[];
  activityRankSaleRef: NamedGoods[];
  activityRankRechargeRef: ChargeRef[];
  activityRankConsumeRef: GoalRef[];
  activityRankDiscountRef: NamedGoods[];
  [table: string]: object[];
}

/** The figures that only the table knows: how often somebody has turned it, and what that counts. */
export const TURNS = 'turns';
export const TURN_POINTS = 'turnPoints';

/** Where the rewards and goods of a page stand. */
export const TABLES: Record<net.CmdActivityRankPage, keyof ContestRefs & string> = {
  [net.CmdActivityRankPage.ActivityRankTurn]: 'activityRankBoxRef',
  [net.CmdActivityRankPage.ActivityRankGift]: 'activityRankGiftRef',
  [net.CmdActivityRankPage.ActivityRankSale]: 'activityRankSaleRef',
  [net.CmdActivityRankPage.ActivityRankRecharge]: 'activityRankRechargeRef',
  [net.CmdActivityRankPage.ActivityRankDiscount]: 'activityRankDiscountRef',
};

/** Grades of the great prize, and of the one next to it. */
export const [GREATEST, GREAT] = [6, 5];

export const turnPool = (activityId: string, prizes: readonly DishRef[], until: number): Pool<DishRef> => ({
  key: `${activityId}/turn`,
  prizes,
  price: `${net.CmdItemType.item}_${eCURRENCY_INITIAL_TYPE.DIAMONDS}_120`,
  ticket: eCURRENCY_INITIAL_TYPE.MEAL_TICKET,
  paidADay: 10,
  freeHours: 24,
  sure: { grade: GREATEST, within: 20, name: '特奖' },
  extra: `${net.CmdItemType.item}_${eCURRENCY_INITIAL_TYPE.SILVER_SURFACE}_1`,
  until,
});

/** Places are not for sale: of these draws so many count, the first ones. */
export const countedOf = (costType: number, draws: number, tickets: number) =>
  costType === net.WishTreeCostType.FreeSummon ? draws : Math.min(draws, tickets);

/** Which of the contests there is on a day, from 1 on. */
export const contestDay = (startTime: number, now: number) =>
  Math.floor((now - startTime) / TimerUtils.oneDayMilliseconds) + 1;

/** He loses on odd days, she on even ones. */
export const isHisLoss = (day: number) => day % 2 === 1;
