import { eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { idOfWay } from '@/game/view/dynamicActivity/openActivity';

/** Each kind of race has a way of its own. */
for (const way of [Way.KfLimitRank1, Way.KfLimitRank2, Way.kfLimitQingBao, Way.kfLimitShihui, Way.kfLimitHeSuan])
  GetWayMgr.it.register(way, (activityId?: string) =>
    openView(
      async () => (await import('./KfLimitTimeConsumeRankView')).KfLimitTimeConsumeRankView,
      activityId || idOfWay(way),
    ),
  );
