import { net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';

/** Leads to a race of guilds, or of towns. */
export function openRace({ activityId, activityType }: DynamicActivityVO, event?: ClickEvent) {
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
