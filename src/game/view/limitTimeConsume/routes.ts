import { eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { idOfWay } from '@/game/view/dynamicActivity/openActivity';

/** Each kind of race has a way of its own. */
for (const way of [
  ...[Way.LIMIT_TIME_CONSUME_1, Way.LIMIT_TIME_CONSUME_2, Way.LIMIT_TIME_CONSUME_3],
  ...[Way.LIMIT_TIME_CONSUME_4, Way.limitTimeConsume5],
])
  GetWayMgr.it.register(way, (activityId?: string) =>
    openView(
      async () => (await import('./LimitTimeConsumeRankView')).LimitTimeConsumeRankView,
      activityId || idOfWay(way),
    ),
  );
