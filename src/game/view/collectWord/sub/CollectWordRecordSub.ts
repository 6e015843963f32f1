/*
 * Shows the log of swapped words of one activity. askServer requests the log, draw sorts and cuts
 * what the proxy holds, and handleNotification decides which of the two a message calls for.
 */
import { CmdCode } from '@gen/net';
import { CollectWordRecordSubUI } from '@gen/ui/collectWord/CollectWordRecordSubUI';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { CollectWordProxy } from '../CollectWordProxy';

/** Words that went to and fro, the newest first. Whoever leaves the page has seen them. */
export class CollectWordRecordSub extends BaseSubMediator<CollectWordRecordSubUI, string> {
  static readonly NAME = 'CollectWordRecordSub';

  init() {
    this.setViewComponent(new CollectWordRecordSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.CollectWordSwapLog, CmdCode.CollectWordAsk, CmdCode.CollectWordGive, CmdCode.CollectWordReceiveBc];
  }

  /**
   * The swap log message may only draw: if it led to askServer, each answer would set off the next
   * request.
   */
  override handleNotification(notification: Notification) {
    const name = notification.getName();
    // What the player gives himself is a new record, too.
    if (name === CmdCode.CollectWordReceiveBc || name === CmdCode.CollectWordGive) this.askServer();
    else this.draw();
  }

  override onInitUI() {
    this.ui.list.renderHandler = (cell, _, swap) => {
      cell.setData(swap);
      cell.update(this.getArgs());
    };
  }

  override askServer() {
    return CollectWordProxy.re.sendCollectWordSwapLog(this.getArgs());
  }

  override draw() {
    const { list, boxEmpty } = this.ui;
    const { re } = CollectWordProxy;
    const { swapLogCount } = re.getRefMgr(this.getArgs()).getConfigRef();
    // Sorting has to come before the cut, otherwise new records could fall outside swapLogCount.
    // The proxy's own array keeps its order.
    list.array = re
      .getSwapLogs(this.getArgs())
      .toSorted((a, b) => b.time - a.time)
      .slice(0, swapLogCount);
    boxEmpty.visible = !list.array.length;
  }

  override onClose() {
    CollectWordProxy.re.removeSwapLogUids(this.getArgs());
  }
}
