import { AppFacade } from '@/qj/facade/AppFacade';
import { Mediator } from '@/qj/facade/Mediator';
import type { Notification } from '@/qj/facade/Notification';

/** Keeps for a screen that is drawn, but not open yet, what it would hear. */
export class Missed extends Mediator {
  private readonly news: Notification[] = [];

  constructor(private readonly screen: Mediator) {
    super();
    AppFacade.it.registerMediator(this);
  }

  override listNotificationInterests() {
    return this.screen.listNotificationInterests();
  }

  override handleNotification(notification: Notification) {
    this.news.push(notification);
  }

  /** Ends, and gives what has come. */
  take() {
    AppFacade.it.removeMediator(this);
    return this.news.splice(0);
  }
}
