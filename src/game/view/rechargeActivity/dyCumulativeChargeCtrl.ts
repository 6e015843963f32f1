import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ServerBadge } from '@/game/view/dynamicActivity/ServerBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DyRechargeActivityProxy } from './DyRechargeActivityProxy';
import { offerPath } from './OfferCtrl';

const { DyCumulativeCharge, dyRechargeActivity } = eOpenRefId;

/** Presents for who has paid so much wait, as the server sees it: on the tab where they are claimed. */
export const dyCumulativeChargeCtrl = new ServerBadge(
  net.CmdRedPointType.DyCumulativeChargeRed,
  DyCumulativeCharge,
  () => !!DyRechargeActivityProxy.re.findFirstOpenActivity(),
  RPPathMgr.p2(offerPath(dyRechargeActivity), RPPathMgr.fnId(DyCumulativeCharge)),
);
