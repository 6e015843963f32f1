/*
 * Chooses the screen for a race and opens it. The two limit races, and any race whose way is
 * ActivityRank, are handed on to openActivity. The rest open a detail view with the activity's id,
 * one for guilds and another for towns, whose module is loaded by a dynamic import only at that
 * point.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { openView } from '@/game/view/common/openView';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { openActivity } from '@/game/view/dynamicActivity/openActivity';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';

const { kfLimitRank, limitRank } = net.CmdEnumActivityType;

/** Leads to a race of guilds, of towns, by what is spent, or of the daily contests. */
export function openRace(info: DynamicActivityVO, event?: ClickEvent) {
  const { activityId, activityType, ref } = info;
  const hasOwnScreen =
    activityType === limitRank || activityType === kfLimitRank || ref.way === eGetWayType.ActivityRank;
  if (hasOwnScreen) return openActivity(info, event);
  const isOfGuilds = activityType === net.CmdEnumActivityType.kfGuildRankActivity;
  const name = isOfGuilds ? 'KFChallengeRankGuildDetailView' : 'KFChallengeRankDetailView';
  // Bound by name because the class is not loaded yet; without a click there is no target to bind.
  if (event) BeMgr.it.bindView(name, BeTransVO.create(event.target));
  return isOfGuilds
    ? openView(
        async () => (await import('./KFChallengeRankGuildDetailView')).KFChallengeRankGuildDetailView,
        activityId,
      )
    : openView(async () => (await import('./KFChallengeRankDetailView')).KFChallengeRankDetailView, activityId);
}
