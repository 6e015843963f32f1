import { MainCityRollingItemUI } from '@gen/ui/mainCity/item/MainCityRollingItemUI';
import { DynamicActivityState } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/** One activity of the carousel. */
export class MainCityRollingItem extends MainCityRollingItemUI {
  setData(activity: DynamicActivityVO) {
    const { icon, activityName, endTime, awardEndTime, ref } = activity;
    const { state } = DynamicActivityProxy.re.getActivityState(activity);
    this.imgIcon.skin = icon;
    this.lbName.text = activityName;
    if (state === DynamicActivityState.rewarding) this.lbTime.setData(awardEndTime, '领奖 {0}');
    else this.lbTime.setData(endTime, '剩余 {0}');
    RPMgr.setNode(this.imgIcon, RPPathMgr.prePath(GetAwayRefMgr.it.getGetAwayRefById(ref.way)!.jumpClass));
    UIHelper.bindClick(this, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(ref.way, event));
  }
}
