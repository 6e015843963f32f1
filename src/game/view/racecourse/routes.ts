// 赛马场

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openRacecourse, racecourseOpensAt } from './openRacecourse';

// Below `OPEN_LEVEL` the last function gives the text naming that level.
GetWayMgr.it.register(eGetWayType.Mount_Shop, openRacecourse, racecourseOpensAt);
