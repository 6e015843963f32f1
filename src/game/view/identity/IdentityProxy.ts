import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

const { identityTask } = net.CmdTaskType;

type Rise = Pick<net.CmdLevelUpBC, 'oldLevel' | 'newLevel' | 'joined'>;

/** The player's standing in the city. */
export class IdentityProxy extends BaseProxy {
  static readonly NAME = 'IdentityProxy';
  static get re() {
    return proxy(IdentityProxy);
  }

  /** Levels that have risen and are not celebrated yet. */
  rise?: Rise;

  override onRegister() {
    NetClient.it.on(CmdCode.LevelUpBc, this, ({ oldLevel, newLevel, joined }) => {
      this.rise = {
        oldLevel: this.rise?.oldLevel ?? oldLevel,
        newLevel,
        joined: [...(this.rise?.joined ?? []), ...joined],
      };
      this.sendNotification(CmdCode.LevelUpBc);
    });
  }

  /** The next identity, with tasks of its own. */
  sendIdentityUp() {
    return NetClient.it.askOnce(CmdCode.IdentityUp, {}, async reply => {
      GlobalData.player.identityRefId = reply.newIdentityRefId;
      await TaskProxy.re.sendTaskInfoList(identityTask);
    });
  }

  sendIdentityDailyReward() {
    return NetClient.it.askOnce(CmdCode.IdentityDailyReward, {}, () => {
      GlobalData.player.dailyReward = true;
    });
  }

  sendModifyDeclaration(newDeclaration: string) {
    return NetClient.it.askOnce(CmdCode.PlayerModifyDeclaration, { newDeclaration }, reply => {
      GlobalData.player.declaration = reply.newDeclaration;
    });
  }
}
