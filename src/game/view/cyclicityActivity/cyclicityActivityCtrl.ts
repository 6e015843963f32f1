import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { CyclicityActivity } = net.CmdEnumActivityType;

class CyclicityActivityCtrl extends RPBadge {
  private isLit = false;

  constructor() {
    const isDue = () => this.isLit && DynamicActivityProxy.re.activityIsOpen(CyclicityActivity);
    const path = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.CyclicityActivity), 'collect');
    super(eOpenRefId.CyclicityActivity, ACTIVITY_CAUSES, isDue, path);
  }

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.isLit = show;
    this.throttle();
  }
}

/** There are new tickets, and something to have for them: the server knows. */
export const cyclicityActivityCtrl = new CyclicityActivityCtrl();
rechecks.server[net.CmdRedPointType.CyclicityActivityRed] = info => cyclicityActivityCtrl.checkFromServer(info);
