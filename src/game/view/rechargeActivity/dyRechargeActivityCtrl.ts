/*
 * Makes the badge controller of the recharge goals, which gives each activity a path of its own
 * below the tab.
 */
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DyRechargeActivityProxy } from './DyRechargeActivityProxy';
import { OfferCtrl, offerPath } from './OfferCtrl';

export class RPDyRechargeActivityCtrl extends OfferCtrl {
  constructor() {
    // A plain constant, since this may not be touched before super has run.
    const tab = RPPathMgr.p2(offerPath(eOpenRefId.dyRechargeActivity), RPPath.DY_RECHARGE_ACTIVITY_TAB);
    super(
      eOpenRefId.dyRechargeActivity,
      () => DyRechargeActivityProxy.re,
      activityId => RPPathMgr.p2(tab, activityId),
    );
  }
}

export const dyRechargeActivityCtrl = new RPDyRechargeActivityCtrl();
