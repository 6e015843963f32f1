import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';

const { pucky } = net.CmdEnumActivityType;

class PuckyCtrl extends RPBadge {
  private isLit = false;

  constructor() {
    const isDue = () => this.isLit && DynamicActivityProxy.re.activityIsOpenAndGoingByType(pucky);
    super(eOpenRefId.Pucky, ACTIVITY_CAUSES, isDue);
  }

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.isLit = show;
    this.throttle();
  }
}

/** A fish has something to give away: the server knows. */
export const puckyCtrl = new PuckyCtrl();
