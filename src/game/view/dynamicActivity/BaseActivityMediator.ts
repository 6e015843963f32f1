import type { net } from '@gen/net';
import { LogEvent } from '@/data/LogEvent';
import type { View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/** The screen of an activity. One that shows several of its kind says which by `getActivityId`. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class BaseActivityMediator<UI extends View = View, Args = any> extends BaseMediator<UI, Args> {
  abstract getActivityType(): net.CmdEnumActivityType;

  getActivityId() {
    return DynamicActivityProxy.re.getActivityVO(this.getActivityType())?.activityId ?? '';
  }

  protected get activity() {
    return DynamicActivityProxy.re.getActivityVOById(this.getActivityId());
  }

  override open() {
    super.open();
    if (!this.isShut) this.logEvent(true, this.getActivityId());
  }

  override shut() {
    if (this.isOpen) this.logEvent(false, this.getActivityId());
    super.shut();
  }

  /** A screen that goes from one activity to another reports both itself. */
  protected logEvent(isOpen: boolean, activityId: string) {
    LogEvent.send('activityView', { isOpen, activityId });
  }
}
