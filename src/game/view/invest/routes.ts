// 城市投资, the islands

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInvest } from './openInvest';

// Registering happens on import, so this module must be loaded before either way is used.
GetWayMgr.it.register(eGetWayType.Invest, () => openInvest());
GetWayMgr.it.register(eGetWayType.InvestShop, () => openInvest(true));
