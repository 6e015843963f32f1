import { CmdCode } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The lucky cat loses a bell in every shop each day, and is glad to have it back. */
export class LuckyCatProxy extends BaseProxy {
  static readonly NAME = 'LuckyCatProxy';
  static get re() {
    return proxy(LuckyCatProxy);
  }

  private found: number[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.LuckyCatInfo, fn: this.hold, daily: true };
  }

  override clear() {
    this.found = [];
  }

  /** A bell lies in the player's shop. */
  hasBell(buildingRefId: number) {
    return !this.found.includes(buildingRefId);
  }

  async sendLuckyCatBell(buildingRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.LuckyCatBell, { buildingRefId });
    this.hold(reply);
    this.sendNotification(CmdCode.LuckyCatBell, reply);
    return reply;
  }

  private readonly hold = ({ found }: { found: number[] }) => {
    this.found = found;
  };
}
