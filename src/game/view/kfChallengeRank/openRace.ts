import { net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { openActivity } from '@/game/view/dynamicActivity/openActivity';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';

const { kfLimitRank, limitRank } = net.CmdEnumActivityType;

/** Leads to a race of guilds, of towns, or by what is spent. */
export function openRace(info: DynamicActivityVO, event?: ClickEvent) {
  const { activityId, activityType } = info;
  if (activityType === limitRank || activityType === kfLimitRank) return openActivity(info, event);
  const isOfGuilds = activityType === net.CmdEnumActivityType.kfGuildRankActivity;
  const name = isOfGuilds ? 'KFChallengeRankGuildDetailView' : 'KFChallengeRankDetailView';
  if (event) BeMgr.it.bindView(name, BeTransVO.create(event.target));
  return isOfGuilds
    ? openView(
        async () => (await import('./KFChallengeRankGuildDetailView')).KFChallengeRankGuildDetailView,
        activityId,
      )
    : openView(async () => (await import('./KFChallengeRankDetailView')).KFChallengeRankDetailView, activityId);
}
