import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';

/** Sachets could be hung: the server knows. */
export const glazedPagodaCtrl = new ServerBadge(eOpenRefId.GlazedPagoda, () =>
  DynamicActivityProxy.re.activityIsOpenAndGoingByType(net.CmdEnumActivityType.GlazedPagoda),
);
