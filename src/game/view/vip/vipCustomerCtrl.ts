import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';

/** Until the player has once seen that somebody listens there. */
export const vipCustomerCtrl = new RPBadge(
  eOpenRefId.vipCustomer,
  [],
  () => !PlayerAppendInfoProxy.re.getJson(CommonName.VipCustomerShow, 0),
);

rechecks.flags[CommonName.VipCustomerShow] = () => vipCustomerCtrl.throttle();
