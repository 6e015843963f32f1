import type { net } from '@gen/net';
import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';

/** A kind of progress by which people are ranked for a short time. */
export interface LimitRewardTypeRef {
  refId: number;
  name: string;
  /** The short name, on its tab. */
  tab: string;
  stat: string;
  rankType: net.CmdRankType;
  /** Where one gets on, and what the button says that leads there. */
  way: number;
  action: string;
}

/** The tables of one of them. */
export type LimitRewardRefs = {
  limitRewardTypeRef: LimitRewardTypeRef[];
  limitRewardGiftRef: GoalRef[];
};

export const GIFTS = 'limitRewardGiftRef';

/** Kinds that count only what goes beyond the highest value so far. */
export const POWER = 7;
export const MAKE_MONEY = 14;
