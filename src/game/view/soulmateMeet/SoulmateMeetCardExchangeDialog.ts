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

  override onInitUI() {
    const { ui } = this;
    const [{ ref }, confirm] = this.getArgs();
    const cardId = cardOfGoods(ref.item);
    const [price] = ItemUtils.design2itemList(ref.price);
    ui.imgCard.skin = smallPicture(cardId);
    ui.lbName.text = SoulmateCardRefMgr.it.getCardRefById(cardId)!.name;
    ui.imgCost.skin = price!.getItemIcon();
    ui.lbCost.text = price!.heldOfCount;
    ui.lbCost.color = price!.isEnough ? '' : '#EE423F';
    ui.btnConfirm.onClick(() => {
      this.onBtnClose();
      confirm();
    });
  }
}
