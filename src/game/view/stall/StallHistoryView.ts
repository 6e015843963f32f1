import { CmdCode, type net } from '@gen/net';
import { StallHistoryViewUI } from '@gen/ui/stall/StallHistoryViewUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { openStall } from './openStall';
import { StallProxy } from './StallProxy';

/** Who wanted the player's stalls, and whose he wanted. */
export class StallHistoryView extends BaseMediator<StallHistoryViewUI> {
  static readonly NAME = 'StallHistoryView';

  init() {
    this.toDialog();
    this.setViewComponent(new StallHistoryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.StallBattleHistoryInfo];
  }

  override onInitUI() {
    const { boxEmpty, list } = this.ui;
    boxEmpty.lbEmpty.text = '太平无事';
    boxEmpty.lbEmptyHint.text = '没人来抢，你也没去抢谁';
    list.renderHandler = (cell, _, report: net.StallHistory) => cell.setData(report, this.answer);
  }

  override askServer() {
    StallProxy.re.sendStallBattleHistoryInfo();
  }

  override draw() {
    const { boxEmpty, list } = this.ui;
    list.array = StallProxy.re.history;
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
  }

  private readonly answer = (stallRefId: number) => {
    this.onBtnClose();
    openStall(stallRefId);
  };
}
