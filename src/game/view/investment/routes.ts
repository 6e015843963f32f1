// 研发新品

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { InvestmentProxy } from './InvestmentProxy';

/** To what is in progress, or to what could be. */
GetWayMgr.it.register(eGetWayType.investor, (args?: { tabIndex?: number }) =>
  InvestmentProxy.re.projects.current
    ? openView(async () => (await import('./InvestmentStepMainMediator')).InvestmentStepMainMediator, args)
    : openView(async () => (await import('./InvestmentMainView')).InvestmentMainView, args),
);
