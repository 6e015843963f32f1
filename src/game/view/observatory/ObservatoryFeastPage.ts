/*
 * Keeps the feast pages in step with the server. askServer requests the activity's list, and the
 * proxy stores the reply.
 */
import { CmdCode } from '@gen/net';
import type { View } from '@/qj/engine';
import type { Notification, NotificationName } from '@/qj/facade/Notification';
import { ObservatoryPage } from './ObservatoryPage';
import { ObservatoryProxy } from './ObservatoryProxy';

/** Shows feasts as they are: others lay tables and sit down while somebody looks. */
export abstract class ObservatoryFeastPage<
  UI extends View,
  Args extends string | { activityId: string },
> extends ObservatoryPage<UI, Args> {
  override listNotificationInterests(): NotificationName[] {
    return [CmdCode.ObservatoryFeastList, CmdCode.ObservatoryFeastJoin, CmdCode.ObservatoryFeastBc];
  }

  override askServer() {
    ObservatoryProxy.re.sendFeastList(this.getActivityId());
  }

  /**
   * The broadcast is a signal to fetch the list anew, and the picture changes with the reply. List
   * and join must not ask again, or each list would request the next.
   */
  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.ObservatoryFeastBc) this.askServer();
    else this.draw();
  }
}
