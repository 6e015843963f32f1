import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

type Rise = Pick<net.CmdLevelUpBC, 'oldLevel' | 'newLevel'>;

/** The player's standing in the city. */
export class IdentityProxy extends BaseProxy {
  static readonly NAME = 'IdentityProxy';
  static get re() {
    return proxy(IdentityProxy);
  }

  /** Levels that have risen and are not celebrated yet. */
  private rise?: Rise;

  override onRegister() {
    NetClient.it.on(CmdCode.LevelUpBc, this, ({ oldLevel, newLevel }) => {
      const isFirst = !this.rise;
      this.rise = { oldLevel: this.rise?.oldLevel ?? oldLevel, newLevel };
      if (isFirst) this.sendNotification(CmdCode.LevelUpBc);
    });
  }

  override clear() {
    this.rise = undefined;
  }

  takeRise(): Rise {
    const { rise } = this;
    this.rise = undefined;
    return rise!;
  }
}
