import { CmdCode } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';

/** Passes on what the server says to the whole client: errors that answer no request, and the hours of its day. */
export class ErrorCodeProxy extends BaseProxy {
  static readonly NAME = 'ErrorCodeProxy';
  static get re() {
    return proxy(ErrorCodeProxy);
  }

  override onRegister() {
    NetClient.it.on(CmdCode.ErrorCodeBc, this, ({ ErrorCode, contents }) => {
      this.sendNotification(QJNotifyName.NetError, ErrorCode, contents.join(''));
    });
    NetClient.it.on(CmdCode.HourRefreshBc, this, ({ hour }) => this.sendNotification(CmdCode.HourRefreshBc, hour));
  }
}
