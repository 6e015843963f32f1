// 形象更换

import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ChangeProxy } from './ChangeProxy';

GetWayMgr.it.register(eGetWayType.Change, async () => {
  const { askGender } = await import('@/game/view/login/ChooseGenderView');
  const gender = await askGender();
  // Choosing the figure one already has ends here, with no request and no tip.
  if (gender === GlobalData.player.gender) return;
  // Awaited, so that the tip doesn't claim success before the request is through.
  await ChangeProxy.re.sendChangeFigure(gender);
  UIHelper.showTips('新形象已换好，出门转转吧');
});
