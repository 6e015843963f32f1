import type { net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import type { PaidOfferVO } from './PaidOfferVO';

/** The offers for money of one kind that run in these days. */
export abstract class PaidOffers<VO extends PaidOfferVO> extends BaseProxy {
  protected abstract readonly type: net.CmdEnumActivityType;
  protected abstract make(info: DynamicActivityVO): VO;

  /** By the activity's id, in the order in which they are shown. */
  get activityMap() {
    const infos = DynamicActivityProxy.re.getActivityVOs(this.type).sort((a, b) => a.order - b.order);
    return new Map(infos.map(info => [info.activityId, this.make(info)]));
  }

  getActivitySorted() {
    return [...this.activityMap.values()];
  }

  findFirstOpenActivity() {
    return this.getActivitySorted().find(({ isGoing }) => isGoing);
  }
}
