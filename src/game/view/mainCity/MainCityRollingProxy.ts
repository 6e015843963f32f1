import { NotifyName } from '@/data/NotifyName';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** An activity that the city's carousel announces. */
export interface RollingEntry {
  refId: number;
  name: string;
  icon: string;
  endTime: number;
  /** Jump id of its screen. */
  way: number;
}

/** The activities that are running and worth announcing. */
export class MainCityRollingProxy extends BaseProxy {
  static readonly NAME = 'MainCityRollingProxy';
  static get re() {
    return proxy(MainCityRollingProxy);
  }

  private entries: RollingEntry[] = [];

  /** What ends first comes first. */
  get rollingList() {
    return this.entries
      .filter(({ endTime }) => endTime > TimerUtils.serverTime)
      .sort((one, other) => one.endTime - other.endTime);
  }

  override clear() {
    this.entries = [];
  }

  /** An activity has begun, or changed. */
  hold(entry: RollingEntry) {
    this.entries = [...this.entries.filter(({ refId }) => refId !== entry.refId), entry];
    ExpireTimerProxy.re.add(entry.endTime, { name: NotifyName.MAIN_CITY_UPDATE_ICON });
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
