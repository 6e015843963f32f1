import { AppFacade } from '@/qj/facade/AppFacade';
import { Mediator } from '@/qj/facade/Mediator';

/** Hears for a screen that is drawn, but not open yet, whether it is to be drawn again. */
export class Changes extends Mediator {
  /** Nothing has changed. */
  isStill = true;

  constructor(private readonly screen: Mediator) {
    super();
    AppFacade.it.registerMediator(this);
  }

  override listNotificationInterests() {
    return this.screen.listNotificationInterests();
  }

  override handleNotification() {
    this.isStill = false;
  }

  end() {
    AppFacade.it.removeMediator(this);
  }
}
