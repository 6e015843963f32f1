/*
 * Labels a town with its name and a count of held points, and opens the town's details on a tap.
 */
import type { InvestCityRef } from '@gen/refs';
import { InvestCityItemUI } from '@gen/ui/invest/item/InvestCityItemUI';
import { InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { InvestCityDetails } from '../InvestCityDetails';
import { InvestProxy } from '../InvestProxy';

const [OPEN, FULL] = ['#1EA009', '#94674A'];

/** The name of a town below its island, and how many of its points are held. */
export class InvestCityItem extends InvestCityItemUI {
  setData({ refId, name }: InvestCityRef) {
    const points = InvestPointRefMgr.it.getRefsOfCity(refId);
    // A point without an entry in InvestProxy counts as free, just like one without a holder.
    const held = points.filter(point => InvestProxy.re.getPoint(point.refId)?.holder).length;
    this.lbName.text = name;
    this.lbCount.text = `${held}/${points.length}`;
    // With 3 of 5 points held the count takes the OPEN colour, with 5 of 5 the FULL one.
    this.lbCount.color = held < points.length ? OPEN : FULL;
    bindView(this, InvestCityDetails, () => refId);
  }
}
