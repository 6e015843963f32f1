import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestMyPoint } from './InvestMyPoint';
import { InvestOccupy } from './InvestOccupy';
import { InvestProxy } from './InvestProxy';
import { InvestRepel } from './InvestRepel';
import { InvestUtils } from './InvestUtils';

/** A point on the map: to work there, to see how one's own team does, or who has it. */
export function openPoint(pointId: number) {
  const holder = InvestProxy.re.getPoint(pointId)?.holder;
  if (InvestUtils.isMine(holder)) return ViewMgr.it.push(InvestMyPoint);
  return holder ? ViewMgr.it.push(InvestRepel, pointId) : ViewMgr.it.push(InvestOccupy, { pointId });
}
