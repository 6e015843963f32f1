import { beginSeen } from '@/qj/engine/ahead';
import { Scope } from '@/qj/util/Scope';
import { safely } from '@/qj/util/safely';
import type { BaseCommand } from './BaseCommand';
import type { BaseProxy, ProxyClass } from './BaseProxy';
import { EventDispatcher } from './EventDispatcher';
import type { Mediator } from './Mediator';
import { Notification, type NotificationName } from './Notification';

export type CommandClass = new () => BaseCommand;

/** Where models, screens and commands meet: they know names, not each other. */
export class AppFacade {
  static readonly it = new AppFacade();

  /** Handlers of single notifications, see EventCenter. */
  readonly dsp = new EventDispatcher();

  private readonly proxyTable = new Map<string, BaseProxy>();
  /** What each proxy listens to. */
  private readonly listening = new Map<string, Scope>();
  private readonly commands = new Map<NotificationName, CommandClass>();
  private readonly mediators = new Set<Mediator>();
  private readonly hearers = new Map<NotificationName, Set<Mediator>>();

  registerProxy<P extends BaseProxy>(type: ProxyClass<P>) {
    this.listening.get(type.NAME)?.end();
    const scope = new Scope();
    this.listening.set(type.NAME, scope);
    return scope.run(() => {
      const made = new type();
      this.proxyTable.set(type.NAME, made);
      safely(() => made.onRegister());
      return made;
    });
  }

  /** Another player is coming: the proxies begin anew, as if they had never known one. */
  renewProxies() {
    for (const proxy of this.endProxies()) this.registerProxy(proxy.constructor as ProxyClass);
  }

  /** Nothing is left of them but what is returned. */
  endProxies() {
    const old = this.proxies();
    for (const scope of this.listening.values()) scope.end();
    for (const proxy of old) safely(() => proxy.clear());
    this.proxyTable.clear();
    return old;
  }

  retrieveProxy<P extends BaseProxy>(name: string) {
    return this.proxyTable.get(name) as P | undefined;
  }

  /** In the order in which they were registered. */
  proxies() {
    return [...this.proxyTable.values()];
  }

  registerCommand(name: NotificationName, type: CommandClass) {
    this.commands.set(name, type);
  }

  registerMediator(mediator: Mediator) {
    if (this.mediators.has(mediator)) return;
    this.mediators.add(mediator);
    for (const name of mediator.listNotificationInterests()) {
      if (!this.hearers.has(name)) this.hearers.set(name, new Set());
      this.hearers.get(name)!.add(mediator);
    }
    mediator.onRegister();
  }

  /** Takes the mediator itself, or the NAME under which one or more are registered. */
  removeMediator(which: Mediator | string) {
    for (const mediator of this.mediators) {
      if (mediator !== which && mediator.getMediatorName() !== which) continue;
      this.mediators.delete(mediator);
      for (const hearers of this.hearers.values()) hearers.delete(mediator);
      mediator.onRemove();
    }
  }

  /** First the command of that name, then every mediator that lists it, then the handlers of the event centre. */
  sendNotification(name: NotificationName, body?: unknown, type?: string) {
    beginSeen(() => {
      const notification = new Notification(name, body, type);
      const command = this.commands.get(name);
      if (command) safely(() => new command().execute(notification));
      const hearers = this.hearers.get(name);
      for (const mediator of hearers ? [...hearers] : []) {
        // An earlier hearer may have closed this one.
        if (hearers!.has(mediator)) safely(() => mediator.handleNotification(notification));
      }
      this.dsp.event(name, body);
    });
  }
}
