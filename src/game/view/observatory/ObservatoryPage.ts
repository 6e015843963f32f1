import { net } from '@gen/net';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import type { View } from '@/qj/engine';

/** What the hill leads to. It is opened with the activity, and closes with it. */
export abstract class ObservatoryPage<
  UI extends View,
  Args extends string | { activityId: string },
> extends BaseActivityMediator<UI, Args> {
  getActivityType() {
    return net.CmdEnumActivityType.observatory;
  }

  override getActivityId() {
    const args = this.getArgs();
    return typeof args === 'string' ? args : args.activityId;
  }
}
