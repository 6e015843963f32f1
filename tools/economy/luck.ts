/*
 * Goes through the player's activities and handles each by its type, with one block per kind of
 * game. The order inside a block matters: tasks and gifts that may bring points come before the
 * draws that need them, and rewards for progress come after. An activity whose type has no block
 * is passed over.
 */
import { net } from '@gen/net';
import { type Activity, activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import type { Hand } from './rounds.ts';

const { activityRank, Climbing, payPuzzle, pucky, CyclicityActivity, Flop, GlazedPagoda, Treasure } =
  net.CmdEnumActivityType;
const { CyclicityLogin, CyclicityTask } = net.CmdCyclicityPage;
const { ActivityRankTurn } = net.CmdActivityRankPage;
const { FreeSummon, OnceSummon } = net.WishTreeCostType;
const { FreeTreasure, OnceTreasure } = net.TreasureCostType;

/**
 * The table must be present in the activity, since a missing one throws here rather than yielding
 * an empty list.
 */
const idsOf = ({ tables }: Activity, table: string) => (tables[table] as { refId: number }[]).map(({ refId }) => refId);

/** Takes what tasks and gifts bring, and tries his luck with it: with cards, sachets, a big wheel, or maps of treasures. */
export function tryLuck(me: Player, { tries }: Hand) {
  for (const activity of activitiesOf(me)) {
    const { activityId, type } = activity;
    if (type === Flop) {
      for (const refId of idsOf(activity, 'flopTaskRef')) tries('FlopTakeTaskReward', { activityId, refId });
      tries('FlopBuyGift', { activityId, refId: 1, count: 1 });
      // The condition itself sends the draw, so the body is empty. It ends when the points run out
      // or a draw is refused, whichever comes first.
      while (me.count(activity.points!) && tries('FlopTurn', { activityId }));
    }
    if (type === GlazedPagoda) {
      for (const refId of idsOf(activity, 'glazedPagodaTaskRef'))
        tries('GlazedPagodaTakeTaskReward', { activityId, refId });
      tries('GlazedPagodaBuyGift', { activityId, refId: 1, count: 1 });
      while (me.count(activity.points!) && tries('GlazedPagodaHang', { activityId, all: true }));
      // Floors are claimed after hanging, so those reached just now count too.
      for (const refId of idsOf(activity, 'glazedPagodaFloorRef'))
        tries('GlazedPagodaTakeFloorReward', { activityId, refId });
    }
    if (type === CyclicityActivity) {
      for (const page of [CyclicityLogin, CyclicityTask]) tries('CyclicityActivityTakeReward', { activityId, page });
      // Rows are exchanged in table order, each until it is refused, so an earlier row has first
      // claim on pieces that a later one may need as well.
      for (const refId of idsOf(activity, 'cyclicityActivityCollectRef'))
        while (tries('CyclicityActivityCollectExchange', { activityId, refId, count: 1 }));
    }
    if (type === Climbing) {
      while (tries('ClimbingPass', { activityId }));
      tries('ClimbingChest', { activityId });
    }
    if (type === payPuzzle) {
      tries('PayPuzzlePlace', { activityId });
      tries('PayPuzzlePrize', { activityId });
    }
    if (type === activityRank) {
      // The free turn goes first and does not depend on points.
      tries('ActivityRankTurn', { activityId, costType: FreeSummon });
      while (me.count(activity.points!) && tries('ActivityRankTurn', { activityId, costType: OnceSummon }));
      for (const refId of idsOf(activity, 'activityRankBoxRef'))
        tries('ActivityRankTake', { activityId, page: ActivityRankTurn, refId });
    }
    if (type === pucky) tries('PuckyBuy', { activityId, refId: 1, count: 1 });
    if (type === Treasure) {
      // Requests of this kind carry no activityId, unlike those in the other blocks.
      for (const refId of idsOf(activity, 'treasureTaskRef')) tries('TreasureTakeTaskReward', { refId });
      tries('Treasure', { costType: FreeTreasure });
      while (me.count(activity.points!) && tries('Treasure', { costType: OnceTreasure }));
      for (const refId of idsOf(activity, 'treasureDailyRef')) tries('TreasureDailyReward', { refId });
    }
  }
}
