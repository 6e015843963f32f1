// 伙伴

import { eGetWayType, eITEM_TYPE } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { ItemUtils } from '@/game/view/item/ItemUtils';

// The import waits until this way is taken, so registering it does not load the view.
GetWayMgr.it.register(eGetWayType.TALENT, () =>
  openView(async () => (await import('./TalentInfoView')).TalentInfoView),
);
// Loaded on demand as well, when a talent item's detail is asked for.
ItemUtils.registerDetail(eITEM_TYPE.talent, async () => (await import('./TalentDetailedView')).TalentDetailedView);
