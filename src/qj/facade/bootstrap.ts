import { AppFacade, type CommandClass } from './AppFacade';
import type { ProxyClass } from './BaseProxy';
import type { NotificationName } from './Notification';

/** Makes the models of a game, in the order of their list. */
export abstract class BaseBootstrapModels {
  abstract iProxyCtorList(): ProxyClass[];

  bootstrap() {
    for (const type of this.iProxyCtorList()) AppFacade.it.registerProxy(type);
  }
}

/** Registers the commands of a game for the names that each handles. */
export abstract class BaseBootstrapCommands {
  abstract iCommandList(): (CommandClass & { readonly names: readonly NotificationName[] })[];

  bootstrap() {
    for (const type of this.iCommandList()) {
      for (const name of type.names) AppFacade.it.registerCommand(name, type);
    }
  }
}
