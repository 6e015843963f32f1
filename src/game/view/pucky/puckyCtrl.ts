import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';

const { pucky } = net.CmdEnumActivityType;

/** A fish has something to give away: the server knows. */
export const puckyCtrl = new ServerBadge(
  eOpenRefId.Pucky,
  () => DynamicActivityProxy.re.activityIsOpenAndGoingByType(pucky),
  dueBadge(pucky),
);
