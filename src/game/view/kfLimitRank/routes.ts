// 九城大采购 and its like: races of all towns by what is spent

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const load = async () => (await import('./KfLimitTimeConsumeRankView')).KfLimitTimeConsumeRankView;

/** Each kind of race has a way of its own. */
for (const way of [Way.KfLimitRank1, Way.KfLimitRank2, Way.kfLimitQingBao, Way.kfLimitShihui, Way.kfLimitHeSuan])
  leadToActivity(way, net.CmdEnumActivityType.kfLimitRank, load);
