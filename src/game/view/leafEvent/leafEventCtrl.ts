import { CmdCode } from '@gen/net';
import { EnumRp, eOpenRefId } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';

class LeafEventFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    this.toggle(RpRefMgr.it.greaterEqual(BuildingProxy.re.getEventLength(), EnumRp.LeafEvent), this.prePath());
    return true;
  }
}

/** The badge of the random events in the city. */
class LeafEventCtrl extends RPBaseCtrl {
  protected readonly fn = new LeafEventFn(this, eOpenRefId.LeafEvent);
  protected readonly causes = [CmdCode.BuildingRandomEventInfo, CmdCode.BuildingRandomEventComplete];
}

export const leafEventCtrl = new LeafEventCtrl();
