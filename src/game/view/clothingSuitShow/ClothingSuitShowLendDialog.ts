/*
 * Lists the player's own suits and, on a tap, tells the server which one he lends today. If the
 * dialog was opened with an asker's id, that asker's request is then accepted in the same tap. It
 * closes and shows the reward after the replies have come, and it borrows the layout of the seat
 * dialog with the clear button hidden.
 */
import { ClothingSuitShowThemeFreeDialogUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowThemeFreeDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { headOf } from '@/game/view/bargain/people';
import { fitDialog } from '@/game/view/common/fitDialog';
import { showReward } from '@/game/view/item/showReward';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';

/** Chooses the suit that friends may borrow today. With the id of somebody who has asked for one, he gets it. */
export class ClothingSuitShowLendDialog extends BaseMediator<ClothingSuitShowThemeFreeDialogUI, number | undefined> {
  static readonly NAME = 'ClothingSuitShowLendDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ClothingSuitShowThemeFreeDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const bo = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const { playerId } = GlobalData.player;
    ui.lbTitle.text = Language.p389;
    ui.imgHost.skin = headOf(bo.theme.host);
    ui.lbTheme.text = '好友最想借哪一套？';
    ui.lbWords.text = Language.x17;
    ui.btnClear.visible = false;
    ui.list.renderHandler = (cell, _, exhibit) => cell.setData(exhibit);
    ui.list.onSelect = async (_, { suitRefId }) => {
      const { reward } = await ClothingSuitShowProxy.re.requestSetMyHelpSuit(suitRefId);
      const asker = this.getArgs();
      // The suit must be set before the answer, because the server turns down an acceptance from
      // somebody who has chosen no suit to lend.
      if (asker) await ClothingSuitShowProxy.re.requestAnswer(asker, true);
      this.onBtnClose();
      showReward(reward);
    };
    // A suit that a friend has lent carries the friend's id, so it cannot be lent on.
    ui.list.array = bo.getExhibits().filter(exhibit => exhibit.playerId === playerId);
    ui.boxEmpty.visible = !ui.list.array.length;
    fitDialog(ui, ui.list);
  }
}
