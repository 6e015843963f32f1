import { openView } from '@/game/view/common/openView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestMyPoint } from './InvestMyPoint';
import { InvestProxy } from './InvestProxy';
import { InvestUtils } from './InvestUtils';

/** A point on the map: to work there, to see how one's own team does, or who has it. */
export function openPoint(pointId: number) {
  const holder = InvestProxy.re.getPoint(pointId)?.holder;
  if (InvestUtils.isMine(holder)) return ViewMgr.it.push(InvestMyPoint);
  return holder
    ? openView(async () => (await import('./InvestRepel')).InvestRepel, pointId)
    : openView(async () => (await import('./InvestOccupy')).InvestOccupy, { pointId });
}
