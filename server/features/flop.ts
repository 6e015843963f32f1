/*
 * Runs the card activity: a turn draws rewards and lays them on closed places, and a stage with no
 * closed place left gives way to the next. Task rewards and gifts go through the shared claim and
 * sales code.
 */
import { net } from '@gen/net';
import { closedPlaces, flopPool, freshFlop } from '@/game/view/flop/flopRules';
import { activityOf, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { sell, sellForMoney } from '../activities/sales';
import { keeps } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { drawFrom } from './draw';

const { Flop } = net.CmdEnumActivityType;
const { OnceSummon, TenSummon } = net.WishTreeCostType;

const stateOf = keeps(Flop, freshFlop);

sellForMoney(net.CmdPayType.flopType, Flop, 'flopGiftRef');

export const flop = feature(FOR_ALL, {
  FlopTurn(player, { activityId, place }) {
    const activity = runningOf(player, Flop, activityId);
    const tables = activity.tables;
    const state = stateOf(player, activity);
    const closed = closedPlaces(state.cards);
    // Without a place all closed ones are meant. A place already open leaves the list empty and is
    // refused before anything is drawn.
    const places = place ? closed.filter(one => one === place) : closed;
    if (!places.length) refuse(ResultCode.badRequest);
    const pool = flopPool(activity, tables, state, id => player.count(id));
    const { drawn, reward } = drawFrom(player, pool, place ? OnceSummon : TenSummon);
    // The i-th card drawn goes to places[i], so a draw may not bring more cards than there are
    // places.
    for (const [i, one] of drawn.entries())
      state.cards.push({ place: places[i]!, refId: one.refId!, reward: one.reward! });
    const isLast = state.stageId === tables.flopStageRef.length;
    // Stages count from 1: of three, a full second one leads to an empty third, while the third
    // keeps its cards and later turns find nothing closed.
    if (!closedPlaces(state.cards).length && !isLast) Object.assign(state, { stageId: state.stageId + 1, cards: [] });
    return { activityId, reward };
  },

  FlopTakeTaskReward: (player, { activityId, refId }) => ({
    activityId,
    reward: claim(player, activityOf(player, Flop, activityId), 'flopTaskRef', refId),
  }),

  FlopBuyGift: (player, { activityId, refId, count }) => ({
    activityId,
    reward: sell(player, activityOf(player, Flop, activityId), 'flopGiftRef', refId, count),
  }),
});
