/*
 * Reads a player's points, taken rewards and purchase counts out of the activity's player info.
 * Counts come from the separate purchases record if one was given, otherwise from that same info.
 */
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { type ConsumeState, POINTS } from './consumeRules';

/** How far the player is in a race by what is spent. */
export class KfLimitInfoVO {
  private readonly state;

  constructor(
    activityId: string,
    private readonly purchases?: Pick<ConsumeState, 'bought' | 'exchanged'>,
  ) {
    // The info must exist already, or the getters throw; getDictionaryKfLimitInfoVO checks this
    // before it builds one.
    this.state = DynamicActivityProxy.re.getPlayerInfo<ConsumeState>(activityId)!;
  }

  /** What he can still exchange. */
  get points() {
    // Points earned less points exchanged: 500 done and 120 spent leave 380.
    const { done, spent } = this.state;
    return (done[POINTS] ?? 0) - spent;
  }

  private isTaken(table: string) {
    return Object.keys(this.state.taken[table] ?? {}).length > 0;
  }

  get rankReward() {
    return this.isTaken('kfLimitRankRewardRef');
  }

  get serverRankReward() {
    return this.isTaken('kfLimitServerRankRewardRef');
  }

  getShopBuyCount(refId: number) {
    // Undefined for something without an entry, so callers need a default.
    return (this.purchases ?? this.state).bought[refId];
  }

  getExchangeCount(key: string) {
    return (this.purchases ?? this.state).exchanged[key];
  }
}
