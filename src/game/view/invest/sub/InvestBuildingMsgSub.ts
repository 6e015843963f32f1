/*
 * Lists the donations made to one building. byTabChanged asks the server, with the view's argument
 * as the building, and the list is filled when the InvestBuildingMsg notification arrives. The
 * request's own result is not used here.
 */
import { CmdCode, type net } from '@gen/net';
import { InvestBuildingMsgSubUI } from '@gen/ui/invest/InvestBuildingMsgSubUI';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { InvestProxy } from '../InvestProxy';

/** Who has given what to a building. */
export class InvestBuildingMsgSub extends BaseSubMediator<InvestBuildingMsgSubUI, number> {
  static readonly NAME = 'InvestBuildingMsgSub';

  init() {
    this.setViewComponent(new InvestBuildingMsgSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestBuildingMsg];
  }

  override handleNotification(notification: Notification) {
    const { list, lbEmpty } = this.ui;
    list.array = notification.getBody<net.CmdInvestBuildingMsgRspMsg>().donations;
    // A reply without donations shows the empty label in place of rows.
    lbEmpty.visible = !list.array.length;
  }

  override byTabChanged() {
    InvestProxy.re.supplies.sendInvestBuildingMsg(this.getArgs());
  }
}
