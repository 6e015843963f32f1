/*
 * Lists the small things of all activities of this kind in one row of items, activity after
 * activity. Each entry carries its activity's object besides the table row, since the item needs
 * both to draw the price.
 */
import { DyOneYuanBuyViewUI } from '@gen/ui/dynamicActivity/dyOneYuanBuy/DyOneYuanBuyViewUI';
import { eOpenRefId } from '@/data/constants';
import { DyOneYuanBuyProxy } from '../DyOneYuanBuyProxy';
import { OfferPage } from './OfferPage';

/** Small things for a yuan each. */
export class DyOneYuanBuyView extends OfferPage<DyOneYuanBuyViewUI> {
  static readonly NAME = 'DyOneYuanBuyView';
  static readonly fnId = eOpenRefId.dyOneYuanBuy;

  init() {
    this.setViewComponent(new DyOneYuanBuyViewUI());
  }

  override draw() {
    const offers = DyOneYuanBuyProxy.re.getActivitySorted();
    this.ui.list.array = offers.flatMap(vo => vo.getRefs('oneYuanBuyRef').map(ref => ({ vo, ref })));
  }
}
