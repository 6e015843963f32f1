/*
 * Runs the pagoda activity, in which a player draws prizes by hanging sachets and climbs a floor
 * whenever the current one is full. The floor and the number hung there are kept per activity, and
 * the cost table says how many a floor takes. Hanging, task rewards and gift purchases end by
 * working out the badge anew, as does every login.
 */
import { net } from '@gen/net';
import { FLOORS_LIT, freshPagoda, type PagodaRefs, pagodaPool } from '@/game/view/glazedPagoda/pagodaRules';
import { type Activity, activitiesOf, activityOf, isRunning, rowOf, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { sell } from '../activities/sales';
import { keeps, raise } from '../activities/state';
import { onLogin } from '../changes';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { drawFrom } from './draw';
import { showRedPoint } from './redPoint';

const { GlazedPagoda } = net.CmdEnumActivityType;
const { OnceSummon, TenSummon } = net.WishTreeCostType;

const stateOf = keeps(GlazedPagoda, freshPagoda);

/** Switches the badge for sachets that could be hung. */
function mark(player: Player) {
  // Floors run up to the length of the cost table: with five rows, floor 6 means that the pagoda
  // is finished, and sachets left over light no badge.
  const canHang = (activity: Activity<PagodaRefs>) =>
    isRunning(player, activity) &&
    stateOf.read(player, activity).floor <= activity.tables.glazedPagodaCostRef!.length &&
    player.count(activity.points!) > 0;
  const show = activitiesOf(player, GlazedPagoda).some(canHang);
  // This is sent with show false as well, which is how the badge goes out again.
  showRedPoint(player, { type: net.CmdRedPointType.GlazedPagodaRed, show });
}
// Those of the last pagoda are worth nothing in the next one.
onLogin(mark);

export const glazedPagoda = feature(FOR_ALL, {
  GlazedPagodaHang(player, { activityId, all }) {
    const activity = runningOf(player, GlazedPagoda, activityId);
    const state = stateOf(player, activity);
    const { count } = rowOf<PagodaRefs['glazedPagodaCostRef'][number]>(activity, 'glazedPagodaCostRef', state.floor);
    // The pool is built from the state before the draw, so the floor and hung count must not be
    // changed earlier.
    const pool = pagodaPool(activity, activity.tables, state, id => player.count(id));
    const { prizes, reward } = drawFrom(player, pool, all ? TenSummon : OnceSummon);
    state.hung += prizes.length;
    // Only an exact match fills the floor, so a draw must not go beyond it: if a floor takes 10
    // and 8 hang, at most 2 prizes may come.
    if (state.hung === count) {
      // Hanging starts from 0 on the next floor, and the tally of lit floors grows by one with it.
      Object.assign(state, { floor: state.floor + 1, hung: 0 });
      raise(player, activity, FLOORS_LIT, 1);
    }
    // This comes last, because mark reads both the floor and the number of sachets left.
    mark(player);
    return { activityId, reward };
  },

  GlazedPagodaTakeFloorReward: (player, { activityId, refId }) => ({
    activityId,
    reward: claim(player, activityOf(player, GlazedPagoda, activityId), 'glazedPagodaFloorRef', refId),
  }),

  GlazedPagodaTakeTaskReward(player, { activityId, refId }) {
    const reward = claim(player, activityOf(player, GlazedPagoda, activityId), 'glazedPagodaTaskRef', refId);
    mark(player);
    return { activityId, reward };
  },

  GlazedPagodaBuyGift(player, { activityId, refId, count }) {
    const reward = sell(player, activityOf(player, GlazedPagoda, activityId), 'glazedPagodaGiftRef', refId, count);
    mark(player);
    return { activityId, reward };
  },
});
