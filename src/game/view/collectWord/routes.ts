// 集字

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

/**
 * The import runs when load is called, so registering the ways below does not fetch the window's
 * code.
 */
const load = async () => (await import('./CollectWordMain')).CollectWordMain;

for (const way of [Way.CollectWord, Way.WordsSnow, Way.WordsMoon])
  leadToActivity(way, net.CmdEnumActivityType.CollectWord, load);
