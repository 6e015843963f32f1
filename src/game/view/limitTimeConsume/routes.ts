// 拎不动了 and its like: races of this city by what is spent

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const load = async () => (await import('./LimitTimeConsumeRankView')).LimitTimeConsumeRankView;

/** Each kind of race has a way of its own. */
for (const way of [
  ...[Way.LIMIT_TIME_CONSUME_1, Way.LIMIT_TIME_CONSUME_2, Way.LIMIT_TIME_CONSUME_3],
  ...[Way.LIMIT_TIME_CONSUME_4, Way.limitTimeConsume5],
])
  leadToActivity(way, net.CmdEnumActivityType.limitRank, load);
