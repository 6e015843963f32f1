import type { net } from '@gen/net';
import type { Progress } from '@/game/view/dynamicActivity/activityRules';
import { EXCHANGE } from './collectWordRules';

/** What the server keeps of a player besides what all activities do. */
export interface CollectWordState extends Progress {
  notTips: number[];
  day: { present: boolean; counts: Record<string, number> };
}

/** How far the player is in one activity, and whom he has asked for what. */
export class CollectWordVO {
  constructor(
    readonly state: CollectWordState,
    private readonly times: ReadonlyMap<string, net.CmdCollectWordAskTime>,
  ) {}

  /** Nothing while the row was neither exchanged nor silenced. */
  getExchangeInfo(refId: number) {
    const { taken, notTips } = this.state;
    const count = taken[EXCHANGE]?.[refId]?.times ?? 0;
    const isSilent = notTips.includes(refId);
    return count || isSilent ? { count, notTips: isSilent } : undefined;
  }

  /** Nothing while he was never asked for that word. */
  getAskTimeInfo(targetId: number, itemId: number) {
    return this.times.get(`${targetId}_${itemId}`);
  }
}
