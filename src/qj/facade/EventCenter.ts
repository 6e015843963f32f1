import { AppFacade } from './AppFacade';
import type { NotificationName } from './Notification';

/**
 * Notifications for those who are no mediators: `EventCenter.ED.on(name, this, this.handler)`. The handler is given the
 * body.
 */
export class EventCenter {
  static get ED() {
    return AppFacade.it.dsp;
  }

  static eventAll(name: NotificationName, body?: unknown) {
    AppFacade.it.sendNotification(name, body);
  }
}
