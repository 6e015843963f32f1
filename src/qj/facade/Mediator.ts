import { AppFacade } from './AppFacade';
import type { Notification, NotificationName } from './Notification';

/** Hears the notifications it lists, for as long as the facade holds it. */
export abstract class Mediator {
  /** The static NAME of its class. */
  getMediatorName() {
    return (this.constructor as unknown as { NAME: string }).NAME;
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
