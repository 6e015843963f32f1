import { AppFacade } from './AppFacade';
import type { Notification, NotificationName } from './Notification';

/** Hears the notifications it lists, for as long as the facade holds it. */
export abstract class Mediator {
  static readonly NAME: string = '';

  getMediatorName() {
    return (this.constructor as typeof Mediator).NAME;
  }

  listNotificationInterests(): NotificationName[] {
    return [];
  }

  handleNotification(_notification: Notification) {}

  onRegister() {}

  onRemove() {}

  sendNotification(name: NotificationName, body?: unknown, type?: string) {
    AppFacade.it.sendNotification(name, body, type);
  }
}
