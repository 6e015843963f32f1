import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';

const { kfGuildRankActivity, kfRankActivity } = net.CmdEnumActivityType;

/** The race with that id, or the one that runs. */
GetWayMgr.it.register(eGetWayType.KF_CHALLENGE_RANK, (activityId = '') => {
  const { re } = DynamicActivityProxy;
  const race =
    re.getActivityVOById(activityId) ?? re.shown.find(({ ref }) => ref.way === eGetWayType.KF_CHALLENGE_RANK);
  if (race?.activityType === kfGuildRankActivity)
    return openView(
      async () => (await import('./KFChallengeRankGuildDetailView')).KFChallengeRankGuildDetailView,
      race.activityId,
    );
  const id = race?.activityType === kfRankActivity ? race.activityId : undefined;
  return openView(async () => (await import('./KFChallengeRankDetailView')).KFChallengeRankDetailView, id);
});
