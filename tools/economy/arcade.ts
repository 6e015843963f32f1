/*
 * Goes through the running races and gift activities and asks for whatever they may give, without
 * first checking what is due. A refused request only yields a false result, which also ends the
 * exchange loops. The two sorts of race share their tables but take different requests.
 */
import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import type { LimitRewardRefs } from '@/game/view/dyLimitTimeActivity/dyLimitTimeRules';
import type { ConsumeRefs } from '@/game/view/kfLimitRank/consumeRules';
import { exchangeKey } from '@/game/view/kfLimitRank/consumeRules';
import type { Hand } from './rounds.ts';

const ICE = 208026;
const { kfLimitRank, limitRank, limitReward } = net.CmdEnumActivityType;

/** Races by what is spent, and the gifts of two days: he takes what comes by itself, and buys nothing for a place. */
export function passTheArcade(me: Player, { tries }: Hand) {
  for (const { activityId, tables } of [...activitiesOf(me, limitRank), ...activitiesOf(me, kfLimitRank)]) {
    const { kfLimitRankStageRef, kfLimitRankPointsRef, kfLimitRankTypeRef } = tables as unknown as ConsumeRefs;
    // The id, not the list it came from, decides which family of requests is used below.
    const isOfTowns = activityId.startsWith('consume-towns');
    if (isOfTowns) tries('KfLimitRankBuy', { activityId, itemId: ICE, count: 1 });
    else tries('LimitRankBuy', { shopRefId: ICE, count: 1 });
    for (const { refId } of kfLimitRankStageRef) tries('RaceTakeStage', { activityId, refId });
    // Starts from the end of the table and repeats each exchange until it is refused, so later
    // rows get the points first. The mapped copy leaves the table itself in order.
    for (const key of kfLimitRankPointsRef.map(exchangeKey).reverse()) {
      while (
        isOfTowns
          ? tries('KfLimitRankExchange', { activityId, key, count: 1 })
          : tries('LimitRankExchange', { refId: key, count: 1 })
      );
    }
    for (const isServer of [false, true]) if (isOfTowns) tries('KfLimitRankReward', { activityId, isServer });
    if (!isOfTowns) tries('LimitRankReward', { type: kfLimitRankTypeRef[0]!.type });
  }
  for (const { tables } of activitiesOf(me, limitReward)) {
    const { refId: type } = (tables as unknown as LimitRewardRefs).limitRewardTypeRef[0]!;
    tries('LimitRewardActivityReward', { type });
  }
}
