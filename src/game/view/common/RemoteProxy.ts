import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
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
      this.opened = push.opened;
      this.sendNotification(CmdCode.RemoteFunctionBc, push);
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.RemoteFunctionList,
      fn: ({ opened }: net.CmdRemoteFunctionListRspMsg) => {
        this.opened = opened;
      },
    };
  }

  getFuncOpen(system: net.CmdRemoteFunction) {
    return this.opened.includes(system);
  }
}
