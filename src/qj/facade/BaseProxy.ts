import type { CmdTypes } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';
import { AppFacade } from './AppFacade';
import type { NotificationName } from './Notification';

/** A request sent after the login, and who takes its reply. */
// biome-ignore lint/suspicious/noExplicitAny: each command has a reply of its own
export class InitReqFn<C extends keyof CmdTypes = any> {
  readonly isDaily: boolean = false;

  constructor(
    readonly cmdCode: C,
    readonly fn: (reply: CmdTypes[C]['rsp']) => void,
  ) {}
}

/** Asked again at midnight, and notified: the answer counts a day. */
export class DailyReqFn<C extends keyof CmdTypes> extends InitReqFn<C> {
  override readonly isDaily = true;
}

/** Keeps what the server said about one feature, and is the only one that asks for changes. */
export abstract class BaseProxy {
  /** The push handlers and client events are registered here, once. */
  onRegister() {}

  /** Another player is coming, who gets a proxy of his own: what would outlive this one ends here, such as timers. */
  clear() {}

  getInitReqFns(): InitReqFn | InitReqFn[] {
    return [];
  }

  /** Midnight of the server's day. */
  dealOClock(): unknown {
    return this.askAgain(({ isDaily }) => isDaily);
  }

  /** The line was cut for so long that nobody has kept what was said: asks for all that may be different. */
  catchUp(): unknown {
    return this.askAgain(() => true);
  }

  /** Those of the login's requests that `which` names, once more. */
  askAgain(which: (one: InitReqFn) => boolean) {
    const wanted = [this.getInitReqFns()].flat().filter(which);
    return Promise.all(wanted.map(({ cmdCode, fn }) => NetClient.it.ask(cmdCode, undefined, fn)));
  }

  /** Five in the morning of the server's day. */
  deal5Clock() {}

  sendNotification(name: NotificationName, body?: unknown, type?: string) {
    AppFacade.it.sendNotification(name, body, type);
  }
}

export interface ProxyClass<P extends BaseProxy = BaseProxy> {
  new (): P;
  readonly NAME: string;
}

/** The one instance of a proxy class: `static get re() { return proxy(BagProxy); }` */
export function proxy<P extends BaseProxy>(type: ProxyClass<P>) {
  const found = AppFacade.it.retrieveProxy<P>(type.NAME);
  if (!found) throw new Error(`${type.NAME} is not registered`);
  return found;
}
