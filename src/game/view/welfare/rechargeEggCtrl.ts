import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';

const { rechargeEgg } = net.CmdEnumActivityType;

/** There is a draw to make, or a ball to take: the server knows. */
export const rechargeEggCtrl = new ServerBadge(
  eOpenRefId.rechargeEgg,
  () => DynamicActivityProxy.re.activityIsOpen(rechargeEgg),
  dueBadge(rechargeEgg),
);
