import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestmentProxy } from './InvestmentProxy';

const OFFERS = 'InvestmentMainView';

/** The automatic mode may have begun something: then the offers make room for the workbench. */
export function toFittingRoom() {
  const offers = ViewMgr.it.getMediator(OFFERS);
  if (!offers || !InvestmentProxy.re.projects.current) return;
  offers.destroy();
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.investor);
}
