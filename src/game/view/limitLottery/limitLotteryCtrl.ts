import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';

const { LimitLottery } = net.CmdEnumActivityType;

/** A free wish, or rings for ten: the server knows. */
export const limitLotteryCtrl = new ServerBadge(
  eOpenRefId.LimitLottery,
  () => DynamicActivityProxy.re.activityIsOpenAndGoingByType(LimitLottery),
  dueBadge(LimitLottery),
);
