/*
 * Keeps the list of systems that are switched on, filled by the first request and by later pushes,
 * for `getFuncOpen` to look up.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** Systems that the operator switches on and off for everybody. */
export class RemoteProxy extends BaseProxy {
  static readonly NAME = 'RemoteProxy';
  static get re() {
    return proxy(RemoteProxy);
  }

  private opened: net.CmdRemoteFunction[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.RemoteFunctionBc, this, push => {
      // A push replaces the whole list, so a system it leaves out is off from then on. It is
      // stored before listeners are told.
      this.opened = push.opened;
      this.sendNotification(CmdCode.RemoteFunctionBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.RemoteFunctionList, ({ opened }) => {
      this.opened = opened;
    });
  }

  getFuncOpen(system: net.CmdRemoteFunction) {
    return this.opened.includes(system);
  }
}
