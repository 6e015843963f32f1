import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseProxy, proxy } from './BaseProxy';
import type { NotificationName } from './Notification';

interface Expiry {
  name: NotificationName;
  body?: unknown;
}

/** Raises an event when the server's clock reaches its time. */
export class ExpireTimerProxy extends BaseProxy {
  static readonly NAME = 'ExpireTimerProxy';
  static get re() {
    return proxy(ExpireTimerProxy);
  }

  private waiting: { time: number; entry: Expiry }[] = [];
  private timer?: ReturnType<typeof setTimeout>;

  /** What waits already for the same moment is raised once. */
  add(time: number, entry: Expiry) {
    const isSame = (other: { time: number; entry: Expiry }) =>
      other.time === time && other.entry.name === entry.name && other.entry.body === entry.body;
    if (this.waiting.some(isSame)) return;
    const at = this.waiting.findIndex(other => other.time > time);
    this.waiting.splice(at < 0 ? this.waiting.length : at, 0, { time, entry });
    this.schedule();
  }

  override clear() {
    this.waiting = [];
    clearTimeout(this.timer);
  }

  /** Looks at the clock at least once a second: it may be set anew, and a sleeping phone stops timers. */
  private schedule() {
    clearTimeout(this.timer);
    const next = this.waiting[0];
    if (!next) return;
    const wait = Math.min(Math.max(next.time - TimerUtils.serverTime, 0), 1000);
    this.timer = setTimeout(() => this.raiseDue(), wait);
  }

  private raiseDue() {
    const now = TimerUtils.serverTime;
    const due = this.waiting.filter(({ time }) => time <= now);
    this.waiting = this.waiting.filter(({ time }) => time > now);
    for (const { entry } of due) this.sendNotification(entry.name, entry.body);
    this.schedule();
  }
}
