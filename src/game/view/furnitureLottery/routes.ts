import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

leadToActivity(
  eGetWayType.FurnitureLottery,
  net.CmdEnumActivityType.FurnitureLottery,
  async () => (await import('./FurnitureLotteryMainView')).FurnitureLotteryMainView,
);
