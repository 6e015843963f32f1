// 伙伴招募

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { TalentRecruitProxy } from './TalentRecruitProxy';

/**
 * The view's module is imported when the way is followed, not when it is registered; type is
 * handed to the view as it opens.
 */
const go = (way: eGetWayType, type: number) =>
  GetWayMgr.it.register(way, () => openView(async () => (await import('./TalentRecruitView')).TalentRecruitView, type));

// Importing this module is enough to register both ways.
go(eGetWayType.TalentRecruit, TalentRecruitProxy.TypeTicket);
go(eGetWayType.TalentRecruitPoint, TalentRecruitProxy.TypePoint);
