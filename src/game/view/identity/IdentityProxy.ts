import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

const { identityTask } = net.CmdTaskType;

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

  /** The next identity, with tasks of its own. */
  async sendIdentityUp() {
    const reply = await NetClient.it.sendOnce(CmdCode.IdentityUp);
    GlobalData.player.identityRefId = reply.newIdentityRefId;
    await TaskProxy.re.sendTaskInfoList(identityTask);
    this.sendNotification(CmdCode.IdentityUp, reply);
    return reply;
  }

  async sendIdentityDailyReward() {
    const reply = await NetClient.it.sendOnce(CmdCode.IdentityDailyReward);
    GlobalData.player.dailyReward = true;
    this.sendNotification(CmdCode.IdentityDailyReward, reply);
    return reply;
  }

  async sendModifyDeclaration(newDeclaration: string) {
    const reply = await NetClient.it.sendOnce(CmdCode.PlayerModifyDeclaration, { newDeclaration });
    GlobalData.player.declaration = reply.newDeclaration;
    this.sendNotification(CmdCode.PlayerModifyDeclaration, reply);
    return reply;
  }
}
