import { MainCityRollingItemUI } from '@gen/ui/mainCity/item/MainCityRollingItemUI';
import { DynamicActivityState } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { cityBadge } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { hasIcon } from '../cityEntries';

/** One activity of the carousel. */
export class MainCityRollingItem extends MainCityRollingItemUI {
  setData(activity: DynamicActivityVO) {
    const { icon, activityName, endTime, awardEndTime, ref } = activity;
    const { state } = DynamicActivityProxy.re.getActivityState(activity);
    this.imgIcon.skin = icon;
    this.lbName.text = activityName;
    if (state === DynamicActivityState.rewarding) this.lbTime.setData(awardEndTime, '领奖 {0}');
    else this.lbTime.setData(endTime, '剩余 {0}');
    const fnId = GetAwayRefMgr.it.getGetAwayRefById(ref.way)!.jumpClass;
    if (!hasIcon(fnId)) RPMgr.setNode(this.imgIcon, cityBadge(fnId));
    UIHelper.bindClick(this, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(ref.way, event));
  }
}
