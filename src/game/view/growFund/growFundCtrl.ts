/*
 * Keeps the badges of the funds up to date. The paths built here are the ones to which
 * GrowFundView ties its tabs and page buttons, so both sides have to use RPFundPath.
 */
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { isReady } from '@/game/view/road/stops';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { GrowFundProxy } from './GrowFundProxy';

const root = RPPathMgr.prePath(eOpenRefId.growFund);

export const RPFundPath = {
  kind: (type: number) => RPPathMgr.p2(root, type),
  page: (type: number, page: number) => RPPathMgr.p3(root, type, page),
};

class GrowFundFn extends RPBaseFn {
  protected onCheck() {
    const { re } = GrowFundProxy;
    for (const activityId of re.getTypes().flatMap(type => re.getActivityIdsByType(type))) {
      const { type, page } = re.getTypeRefById(activityId);
      // Set for each open fund, also when nothing is ready, so that a badge goes out after its
      // rewards were taken.
      this.toggle(re.getStops(activityId).some(isReady), RPFundPath.page(type, page));
    }
    return true;
  }
}

/** Badges of the funds in which something is earned. */
class GrowFundCtrl extends RPBaseCtrl {
  protected readonly fn = new GrowFundFn(this, eOpenRefId.growFund);
  protected readonly causes = ACTIVITY_CAUSES;
}

export const growFundCtrl = new GrowFundCtrl();
