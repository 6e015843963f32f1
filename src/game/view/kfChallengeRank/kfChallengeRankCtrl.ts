import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { hasAnyReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { kfGuildRankActivity, kfRankActivity } = net.CmdEnumActivityType;

function isDue() {
  const races = DynamicActivityProxy.re.shown.filter(
    ({ activityType, ref }) =>
      (activityType === kfRankActivity || activityType === kfGuildRankActivity) && GetWayMgr.it.isOpen(ref.way),
  );
  // What a guild has reached is known from its standings only.
  for (const { activityId, activityType } of races) {
    const isUnknown = activityType === kfGuildRankActivity && !RaceProxy.re.getStandings(activityId);
    if (isUnknown && GlobalData.player.guildId) RaceProxy.re.send(activityId);
  }
  return races.some(hasAnyReward);
}

/** Something waits in a race against other towns, or of guilds: a badge among those of all races. */
export const kfChallengeRankCtrl = new RPBadge(
  eOpenRefId.dyRankActivity,
  [...ACTIVITY_CAUSES, CmdCode.RaceInfo, CmdCode.FuncOpenBc],
  isDue,
  RPPathMgr.fnId2(eOpenRefId.dyRankActivity, eOpenRefId.kfChallengeRank),
);
