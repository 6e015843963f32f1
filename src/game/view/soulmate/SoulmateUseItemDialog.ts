/*
 * Lets the player give a gift from the bag to one of his soulmates. The rows are built once in
 * onInitUI, while draw follows the bag: it limits the picker to what is left and closes the dialog
 * when nothing is. The giving itself, with its thanks, is left to giveWithThanks.
 */
import { CmdCode } from '@gen/net';
import { SoulmateUseItemDialogUI } from '@gen/ui/soulmate/SoulmateUseItemDialogUI';
import { intimacyOf, SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { giveWithThanks } from './giveGift';
import { headOf, type SoulmateRow } from './item/SoulmateRowItem';
import { SoulmateProxy } from './SoulmateProxy';

/** A gift from the bag: for whom, and how many. He whom it brings closest comes first. */
export class SoulmateUseItemDialog extends BaseMediator<SoulmateUseItemDialogUI, ItemVO> {
  static readonly NAME = 'SoulmateUseItemDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateUseItemDialogUI());
  }

  override listNotificationInterests() {
    // The number in the bag can change with an item push, and draw depends on it.
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const item = this.getArgs();
    const gift = SoulmateGiftRefMgr.it.getGiftRef(item.itemRefId)!;
    ui.item.setData(item);
    ui.item.setLabNum('');
    ui.item.showTipsEnable = false;
    ui.lbName.text = item.itemName;
    ui.lbDesc.text = item.itemDesc;
    // Those without `info` are dropped, as giveWithThanks needs it. The order is descending: a
    // gain of 80 comes before one of 20. The sort works on a new array, so the table keeps its
    // order.
    ui.list.array = SoulmateProxy.re
      .getSoulmateInfos()
      .filter(({ info }) => info)
      .sort((a, b) => intimacyOf(gift, b.ref.refId) - intimacyOf(gift, a.ref.refId))
      .map(
        ({ ref: { refId, name } }): SoulmateRow => ({
          picture: headOf(refId),
          name,
          note: `每份亲密+${intimacyOf(gift, refId)}`,
          label: '送他',
          // The count is read at the tap, so a row uses whatever the picker shows then.
          open: ({ target }) => giveWithThanks(refId, gift, ui.picker.count, target),
        }),
      );
    ui.boxEmpty.visible = !ui.list.array.length;
    fitDialog(ui, ui.list);
  }

  override draw() {
    const count = this.getArgs().getBagCount();
    if (count) this.ui.picker.setRange(count);
    else this.onBtnClose();
  }
}
