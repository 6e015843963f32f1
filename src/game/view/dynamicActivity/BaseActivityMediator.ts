import type { net } from '@gen/net';
import { LogEvent } from '@/data/LogEvent';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { View } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/**
 * The screen of an activity: it is open only while the activity is there, and so is every dialog over it. Opened with
 * an id it shows that one, otherwise the one of its kind that runs. A screen that goes from one to another says which it
 * shows by `getActivityId`.
 */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class BaseActivityMediator<UI extends View = View, Args = any> extends BaseMediator<UI, Args> {
  /** What the player reads when there is no such activity, or no more. */
  protected readonly goneText: string = '活动已经结束啦';
  private activityId = '';

  abstract getActivityType(): net.CmdEnumActivityType;

  /** It stays the same when the next one of its kind begins. */
  getActivityId() {
    const wanted: unknown = this.getArgs();
    this.activityId ||=
      typeof wanted === 'string' && wanted
        ? wanted
        : (DynamicActivityProxy.re.getActivityVO(this.getActivityType())?.activityId ?? '');
    return this.activityId;
  }

  protected get activity() {
    return DynamicActivityProxy.re.getActivityVOById(this.getActivityId());
  }

  /** Whether one can still take part. Afterwards there is only what was earned, and what its tokens buy. */
  protected get isGoing() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.getActivityId());
  }

  /** Whoever has used up his day reads when he can come back, or what there is still to do. */
  protected get goesOnTomorrow() {
    return DynamicActivityProxy.re.goesOnTomorrow(this.getActivityId());
  }

  override open() {
    this.leaveWhenGone();
    if (this.isShut) return;
    super.open();
    if (this.isShut) return;
    this.logEvent(true, this.getActivityId());
    EventCenter.ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, this.leaveWhenGone);
  }

  override isThere() {
    const isThere = DynamicActivityProxy.re.isShown(this.getActivityId());
    if (!isThere) UIHelper.showTips(this.goneText);
    return isThere;
  }

  private leaveWhenGone() {
    // Who is elsewhere by now reads nothing of it.
    if (ViewMgr.it.isSeen(this) ? this.isThere() : DynamicActivityProxy.re.isShown(this.getActivityId())) return;
    ViewMgr.it.leave(this);
  }

  override shut() {
    EventCenter.ED.off(NotifyName.MAIN_CITY_UPDATE_ICON, this, this.leaveWhenGone);
    if (this.isOpen) this.logEvent(false, this.getActivityId());
    super.shut();
  }

  /** A screen that goes from one activity to another reports both itself. */
  protected logEvent(isOpen: boolean, activityId: string) {
    LogEvent.send('activityView', { isOpen, activityId });
  }
}
