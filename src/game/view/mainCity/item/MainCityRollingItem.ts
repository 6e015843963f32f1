import { MainCityRollingItemUI } from '@gen/ui/mainCity/item/MainCityRollingItemUI';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { RollingEntry } from '../MainCityRollingProxy';

/** One activity of the carousel. */
export class MainCityRollingItem extends MainCityRollingItemUI {
  setData({ name, icon, endTime, way }: RollingEntry) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.lbTime.setData(endTime, '剩余 {0}');
    UIHelper.bindClick(this, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
  }
}
