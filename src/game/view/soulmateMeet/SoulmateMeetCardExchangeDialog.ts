/*
 * Asks the player to confirm the purchase of one card and shows its picture, name and price. It
 * buys nothing itself: the goods and a callback come in as arguments, and the callback runs on the
 * confirm button alone, so closing the dialog in another way leaves everything as it was.
 */
import { CmdCode } from '@gen/net';
import { SoulmateMeetCardExchangeDialogUI } from '@gen/ui/soulmateMeet/SoulmateMeetCardExchangeDialogUI';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { cardOfGoods } from './cardShops';
import { smallPicture } from './item/SoulmateMeetCardItem';
import type { MeetGoods } from './SoulmateMeetShopLogic';

/** Whether the player wants this card. */
export class SoulmateMeetCardExchangeDialog extends BaseMediator<
  SoulmateMeetCardExchangeDialogUI,
  [goods: MeetGoods, confirm: () => void]
> {
  static readonly NAME = 'SoulmateMeetCardExchangeDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateMeetCardExchangeDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const [{ ref }, confirm] = this.getArgs();
    const cardId = cardOfGoods(ref.item);
    ui.imgCard.skin = smallPicture(cardId);
    ui.lbName.text = SoulmateCardRefMgr.it.getCardRefById(cardId)!.name;
    ui.btnConfirm.onClick(() => {
      // Closes before the callback runs, so whatever that shows doesn't appear beneath this
      // dialog.
      this.onBtnClose();
      confirm();
    });
  }

  /**
   * Kept apart from onInitUI because the price depends on what the player holds, which can change
   * while the dialog is open; the card can't.
   */
  override draw() {
    const { imgCost, lbCost } = this.ui;
    const [price] = ItemUtils.design2itemList(this.getArgs()[0].ref.price);
    imgCost.skin = price!.getItemIcon();
    lbCost.text = price!.heldOfCount;
    lbCost.color = price!.isEnough ? '' : '#EE423F';
  }
}
