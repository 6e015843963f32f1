import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';

const { GlazedPagoda } = net.CmdEnumActivityType;

class GlazedPagodaCtrl extends RPBadge {
  private isLit = false;

  constructor() {
    const isDue = () => this.isLit && DynamicActivityProxy.re.activityIsOpenAndGoingByType(GlazedPagoda);
    super(eOpenRefId.GlazedPagoda, ACTIVITY_CAUSES, isDue);
  }

  checkFromServer({ show }: net.CmdRedPointInfo) {
    this.isLit = show;
    this.throttle();
  }
}

/** Sachets could be hung: the server knows. */
export const glazedPagodaCtrl = new GlazedPagodaCtrl();
