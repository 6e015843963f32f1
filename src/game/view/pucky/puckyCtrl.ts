import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { dueFromServer } from '@/game/view/dynamicActivity/ServerBadge';

/** A fish has something to give away: the server knows. */
export const puckyCtrl = dueFromServer(net.CmdRedPointType.PuckyRed, eOpenRefId.Pucky, net.CmdEnumActivityType.pucky);
