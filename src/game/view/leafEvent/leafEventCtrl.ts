import { EnumRp, eOpenRefId } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '@/qj/redpoint/RPCtrlCollectVO';

class LeafEventFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    this.toggle(RpRefMgr.it.greaterEqual(BuildingProxy.re.getEventLength(), EnumRp.LeafEvent), this.prePath());
    return true;
  }
}

/** The badge of the random events in the city. */
class LeafEventCtrl extends RPBaseCtrl {
  private readonly fn = new LeafEventFn(this, eOpenRefId.LeafEvent);

  override collect() {
    const collected = new RPCtrlCollectVO();
    collected.uiFnOpen.set(this.fn.fnId, () => this.throttle());
    collected.uiSwitch.set(this.fn.fnId, (open = true) => this.fn.checkByUI(open));
    return collected;
  }

  override throttle() {
    this.fn.throttle();
  }
}

export const leafEventCtrl = new LeafEventCtrl();
