/*
 * Keeps the ids of opened functions in one set: the reply to the list request replaces it, later
 * pushes add to it, and `isOpen` answers from it.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The functions that the player has opened so far. */
export class FuncOpenProxy extends BaseProxy {
  static readonly NAME = 'FuncOpenProxy';
  static get re() {
    return proxy(FuncOpenProxy);
  }

  private opened = new Set<number>();

  override onRegister() {
    NetClient.it.on(CmdCode.FuncOpenBc, this, this.onFuncOpenBc);
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.FuncOpenList, ({ refIds }) => {
      this.opened = new Set(refIds);
    });
  }

  isOpen(refId: number) {
    return this.opened.has(refId);
  }

  private onFuncOpenBc({ refIds }: net.CmdFuncOpenBC) {
    // The ids go in before the notification is sent, so a listener that asks `isOpen` already gets
    // the new answer.
    for (const refId of refIds) this.opened.add(refId);
    this.sendNotification(CmdCode.FuncOpenBc, refIds);
  }
}
