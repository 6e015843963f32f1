import { net } from '@gen/net';
import { FLOORS_LIT, freshPagoda, type PagodaRefs, pagodaPool } from '@/game/view/glazedPagoda/pagodaRules';
import { type Activity, activityOf, isRunning, rowOf, runningOf } from '../activities';
import { claim, sell } from '../activityRewards';
import { keeps, raise } from '../activityState';
import { feature } from '../feature';
import type { Player } from '../Player';
import { drawFrom } from './draw';
import { showRedPoint } from './redPoint';

const { GlazedPagoda } = net.CmdEnumActivityType;
const { OnceSummon, TenSummon } = net.WishTreeCostType;

const stateOf = keeps(GlazedPagoda, freshPagoda);

/** Switches the badge for sachets that could be hung. */
function mark(player: Player, activity: Activity) {
  const isDone = stateOf.read(player, activity).floor > activity.tables.glazedPagodaCostRef!.length;
  const show = isRunning(player, activity) && !isDone && player.count(activity.points!) > 0;
  showRedPoint(player, { type: net.CmdRedPointType.GlazedPagodaRed, show });
}

export const glazedPagoda = feature({
  GlazedPagodaHang(player, { activityId, all }) {
    const activity = runningOf(player, GlazedPagoda, activityId);
    const state = stateOf(player, activity);
    const { count } = rowOf<PagodaRefs['glazedPagodaCostRef'][number]>(activity, 'glazedPagodaCostRef', state.floor);
    const pool = pagodaPool(activity, activity.tables as unknown as PagodaRefs, state, id => player.count(id));
    const { prizes, reward } = drawFrom(player, pool, all ? TenSummon : OnceSummon);
    state.hung += prizes.length;
    if (state.hung === count) {
      Object.assign(state, { floor: state.floor + 1, hung: 0 });
      raise(player, activity, FLOORS_LIT, 1);
    }
    mark(player, activity);
    return { activityId, reward };
  },

  GlazedPagodaTakeFloorReward: (player, { activityId, refId }) => ({
    activityId,
    reward: claim(player, activityOf(player, GlazedPagoda, activityId), 'glazedPagodaFloorRef', refId),
  }),

  GlazedPagodaTakeTaskReward(player, { activityId, refId }) {
    const activity = activityOf(player, GlazedPagoda, activityId);
    const reward = claim(player, activity, 'glazedPagodaTaskRef', refId);
    mark(player, activity);
    return { activityId, reward };
  },

  GlazedPagodaBuyGift(player, { activityId, refId, count }) {
    const activity = activityOf(player, GlazedPagoda, activityId);
    const reward = sell(player, activity, 'glazedPagodaGiftRef', refId, count);
    mark(player, activity);
    return { activityId, reward };
  },
});
