import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { hasAnyReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';

/** What the city's carousel announces. */
export class MainCityRollingProxy extends BaseProxy {
  static readonly NAME = 'MainCityRollingProxy';
  static get re() {
    return proxy(MainCityRollingProxy);
  }

  /** The one to play in these days; after its end as long as it owes something. */
  get mainActivity() {
    const { open } = this;
    const isGoing = ({ activityId }: DynamicActivityVO) => DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    return open.find(activity => isGoing(activity) || hasAnyReward(activity)) ?? open[0];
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
