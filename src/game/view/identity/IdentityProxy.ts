/*
 * Keeps the player's level rises until they are celebrated, and sends the requests about his
 * identity, salary and declaration. A level broadcast is merged into the stored rise first and
 * only then passed on as a notification, so listeners read the finished record. Replies to the
 * requests are written into `GlobalData.player`.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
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

  override onRegister() {
    NetClient.it.on(CmdCode.LevelUpBc, this, ({ oldLevel, newLevel, joined }) => {
      // Joins on only where the last rise ended: 1 to 5 and then 5 to 6 become 1 to 6, with the
      // newcomers of both. Otherwise the new rise replaces the old one.
      const before = this.rise?.newLevel === oldLevel ? this.rise : undefined;
      this.rise = {
        oldLevel: before?.oldLevel ?? oldLevel,
        newLevel,
        joined: [...(before?.joined ?? []), ...joined],
      };
      this.sendNotification(CmdCode.LevelUpBc);
    });
  }

  /** Levels that have risen and are not celebrated yet. The player may close the game before he is back in the city. */
  get rise(): Rise | undefined {
    // Parsed anew at each read, so changing the returned object keeps nothing; assign a whole rise
    // instead.
    const kept = UserLocalStore.get(UserLocalStore.Level_Rise);
    return kept ? JSON.parse(kept) : undefined;
  }
  set rise(rise: Rise | undefined) {
    UserLocalStore.set(UserLocalStore.Level_Rise, rise ? JSON.stringify(rise) : '');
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
      // The reply's text counts, as the server may have trimmed what was typed.
      GlobalData.player.declaration = reply.newDeclaration;
    });
  }
}
