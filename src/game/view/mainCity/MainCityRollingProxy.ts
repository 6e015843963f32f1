import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';

/** What the city's carousel announces. */
export class MainCityRollingProxy extends BaseProxy {
  static readonly NAME = 'MainCityRollingProxy';
  static get re() {
    return proxy(MainCityRollingProxy);
  }

  /** The one to play in these days. */
  get mainActivity() {
    const { open } = this;
    return open.find(({ activityId }) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) ?? open[0];
  }

  /** The plot above the shops wears what is celebrated. */
  get plotSkin() {
    const { mainActivity } = this;
    return mainActivity ? `ui/city/feast/${mainActivity.ref.feast}.png` : 'city/plot-quiet';
  }

  /** What ends first comes first. */
  get rollingList() {
    const leftTime = (activity: DynamicActivityVO) => DynamicActivityProxy.re.getActivityState(activity).leftTime;
    return this.open.sort((one, other) => leftTime(one) - leftTime(other));
  }

  /** The activities that the player can go to. */
  private get open() {
    return DynamicActivityProxy.re.announced.filter(({ ref }) => GetWayMgr.it.isOpen(ref.way));
  }
}
