import { AppFacade } from './AppFacade';
import type { Notification, NotificationName } from './Notification';

/** Made anew for each notification it is registered for, so it remembers nothing. */
export abstract class BaseCommand {
  abstract execute(notification: Notification): void;

  sendNotification(name: NotificationName, body?: unknown, type?: string) {
    AppFacade.it.sendNotification(name, body, type);
  }
}
