/*
 * Keeps the latest badge of each type that the server has told, from the first list, from pushes
 * and from answers. Only pushes are announced here; the mediator reads the first list through
 * redPoints when it starts.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The badges that the server keeps. */
export class RPProxy extends BaseProxy {
  static readonly NAME = 'RPProxy';
  static get re() {
    return proxy(RPProxy);
  }

  private readonly held = new Map<net.CmdRedPointType, net.CmdRedPointInfo>();

  get redPoints() {
    return [...this.held.values()];
  }

  override onRegister() {
    NetClient.it.on(CmdCode.RedPointBc, this, push => {
      // Held before it is announced, so that whoever hears of it finds the new state in redPoints.
      this.hold(push);
      this.sendNotification(CmdCode.RedPointBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.RedPointList, reply => this.hold(reply));
  }

  sendRedPointListByType(...types: net.CmdRedPointType[]) {
    return NetClient.it.ask(CmdCode.RedPointListByType, { types }, reply => this.hold(reply));
  }

  private hold({ redPoints }: { redPoints: net.CmdRedPointInfo[] }) {
    // Types that a message leaves out keep their last state.
    for (const redPoint of redPoints) this.held.set(redPoint.type, redPoint);
  }
}
