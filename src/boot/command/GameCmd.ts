import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { ResultCodeRefMgr } from '@/data/ref/ResultCodeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { safely } from '@/qj/util/safely';

/** A refusal that says nothing to the player. */
const SILENT = 1000;

/** The daily resets of all models, and the word for every refused request. */
export class GameCmd extends BaseCommand {
  static readonly NAME = 'GameCmd';
  static readonly names = [CmdCode.HourRefreshBc, QJNotifyName.NetError];

  execute(notification: Notification) {
    if (notification.getName() === CmdCode.HourRefreshBc) this.refresh(notification.getBody<number>());
    else this.showError(notification.getBody<number>(), notification.getType());
  }

  private refresh(hour: number) {
    for (const proxy of AppFacade.it.proxies()) {
      if (hour === 0) safely(() => proxy.dealOClock());
      else if (hour === 5) safely(() => proxy.deal5Clock());
    }
  }

  private showError(code: number, text?: string) {
    if (code === SILENT) return;
    const tip = ResultCodeRefMgr.it.getResultCodeRefById(code)?.tip;
    // A tip with a place in it is the server's to fill.
    const known = tip !== undefined && !tip.includes('{0}');
    UIHelper.showTips(known ? tip : text || `${Language.w70}${code}`);
  }
}
