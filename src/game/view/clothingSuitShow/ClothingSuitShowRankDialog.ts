/*
 * Shows two profit rankings on one board, chosen by the tab, and redraws the board when ranking
 * data arrives. Tapping a row starts a visit to that player.
 */
import { CmdCode, net } from '@gen/net';
import { ClothingSuitShowRankDialogUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowRankDialogUI';
import { Language } from '@/data/Language';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { visit } from './visit';

const { clothingSuitShowProfit, clothingSuitShowProfitLast } = net.CmdRankType;

/** Whose shows earned most, today and yesterday. A tap leads to what he shows now. */
export class ClothingSuitShowRankDialog extends BaseMediator<ClothingSuitShowRankDialogUI> {
  static readonly NAME = 'ClothingSuitShowRankDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ClothingSuitShowRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
  }

  override onInitUI() {
    const { tab, board } = this.ui;
    tab.labels = Language.clothingRankTagName.join(',');
    // Index 0 is today and the other tab is yesterday. The handler is set before the index below,
    // so that it is in place when the first tab is chosen.
    tab.onSelect = index =>
      board.show(index ? clothingSuitShowProfitLast : clothingSuitShowProfit, {
        caption: '收益',
        hint: '收取一场展览的收益，就能上榜',
        // The visit goes to show 1, whichever show earned the profit.
        onSelect: row => visit({ playerId: row.getPlayerId(), showRefId: 1 }),
      });
    tab.selectedIndex = 0;
  }
}
