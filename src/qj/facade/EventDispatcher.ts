/*
 * Keeps the handlers of each name in a list and calls them in its order. Lists are replaced, not
 * changed, so an event under way goes on with the handlers it began with.
 */
import { Scope } from '@/qj/util/Scope';
import { safely } from '@/qj/util/safely';
import type { NotificationName } from './Notification';

// biome-ignore lint/suspicious/noExplicitAny: every event has arguments of its own
type Handler = (...args: any[]) => void;

export class EventDispatcher {
  private readonly hearers = new Map<NotificationName, { caller: unknown; handler: Handler }[]>();

  /** Registering the same handler of the same caller again changes nothing. */
  on(name: NotificationName, caller: unknown, handler: Handler) {
    // A pair that is there already moves to the end, and is still called once.
    const others = this.without(name, caller, handler);
    this.hearers.set(name, [...others, { caller, handler }]);
    Scope.onEnd(() => this.off(name, caller, handler));
  }

  off(name: NotificationName, caller: unknown, handler: Handler) {
    this.hearers.set(name, this.without(name, caller, handler));
  }

  event(name: NotificationName, ...args: unknown[]) {
    for (const { caller, handler } of this.hearers.get(name) ?? []) safely(() => handler.apply(caller, args));
  }

  private without(name: NotificationName, caller: unknown, handler: Handler) {
    // Both must be the same objects: a function written anew for `off` finds nothing.
    return (this.hearers.get(name) ?? []).filter(hearer => hearer.caller !== caller || hearer.handler !== handler);
  }
}
