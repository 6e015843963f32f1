import { AppFacade } from './AppFacade';
import type { NotificationName } from './Notification';

/** Events for those who are no mediators: `EventCenter.ED.on(name, this, this.handler)`. */
export class EventCenter {
  static get ED() {
    return AppFacade.it.dsp;
  }

  static eventAll(name: NotificationName, body?: unknown) {
    AppFacade.it.eventAll(name, body);
  }
}
