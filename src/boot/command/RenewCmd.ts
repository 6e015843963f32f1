import { CmdCode } from '@gen/net';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { BaseProxy } from '@/qj/facade/BaseProxy';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { safely } from '@/qj/util/safely';

const PATIENCE_MS = 3000;

/** The commands of one feature share their hundred, see codes.json. */
const featureOf = (code: number) => Math.floor(code / 100);

/**
 * What the player sees stays true. At midnight his models begin the new day. When the server refuses something, a screen
 * has offered what isn't there any more: the feature's models ask for their state again; all models do when news were
 * missed. After each of these every open screen does, too, and draws itself.
 */
export class RenewCmd extends BaseCommand {
  static readonly NAME = 'RenewCmd';
  static readonly names = [CmdCode.HourRefreshBc, QJNotifyName.REFUSED, QJNotifyName.MISSED];
  /** What was refused a moment ago has nothing new to tell. */
  private static readonly refused = new Map<number, number>();

  execute(notification: Notification) {
    const body = notification.getBody<number>();
    const name = notification.getName();
    if (name === QJNotifyName.REFUSED) this.correct(body);
    else if (name === QJNotifyName.MISSED) this.renew(proxy => proxy.catchUp());
    else if (body === 0) this.renew(proxy => proxy.dealOClock());
    else if (body === 5) for (const proxy of AppFacade.it.proxies()) safely(() => proxy.deal5Clock());
  }

  private correct(code: number) {
    const last = RenewCmd.refused.get(code) ?? Number.NEGATIVE_INFINITY;
    RenewCmd.refused.set(code, performance.now());
    if (performance.now() - last < PATIENCE_MS) return;
    this.renew(proxy => proxy.askAgain(({ cmdCode }) => featureOf(cmdCode) === featureOf(code)));
  }

  private async renew(task: (proxy: BaseProxy) => unknown) {
    await Promise.allSettled(AppFacade.it.proxies().map(async proxy => task(proxy)));
    this.sendNotification(QJNotifyName.RENEW);
  }
}
