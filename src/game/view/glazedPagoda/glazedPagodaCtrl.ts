import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueFromServer } from '@/game/view/dynamicActivity/ServerBadge';

/** Sachets could be hung: the server knows. */
export const glazedPagodaCtrl = dueFromServer(
  net.CmdRedPointType.GlazedPagodaRed,
  eOpenRefId.GlazedPagoda,
  net.CmdEnumActivityType.GlazedPagoda,
);
