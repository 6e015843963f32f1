/*
 * Puts the goals of all recharge activities into one list, in the order of the activities. Each
 * draw reads them from the proxy again, so no state is kept here.
 */
import { DyRechargeActivityViewUI } from '@gen/ui/dynamicActivity/dyRechargeActivity/DyRechargeActivityViewUI';
import { DyRechargeActivityProxy } from '../DyRechargeActivityProxy';
import { OfferPage } from './OfferPage';

/** What payments of these days bring besides. */
export class DyRechargeActivityView extends OfferPage<DyRechargeActivityViewUI> {
  init() {
    this.setViewComponent(new DyRechargeActivityViewUI());
  }

  override draw() {
    this.ui.list.array = DyRechargeActivityProxy.re.getActivitySorted().flatMap(({ goals }) => goals);
  }
}
