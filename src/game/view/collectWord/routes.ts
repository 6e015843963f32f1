import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

leadToActivity(
  eGetWayType.CollectWord,
  net.CmdEnumActivityType.CollectWord,
  async () => (await import('./CollectWordMain')).CollectWordMain,
);
