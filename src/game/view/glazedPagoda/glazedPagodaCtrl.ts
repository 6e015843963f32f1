import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';

const { GlazedPagoda } = net.CmdEnumActivityType;

/** Sachets could be hung: the server knows. */
export const glazedPagodaCtrl = new ServerBadge(
  eOpenRefId.GlazedPagoda,
  () => DynamicActivityProxy.re.activityIsOpenAndGoingByType(GlazedPagoda),
  dueBadge(GlazedPagoda),
);
