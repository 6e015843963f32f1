/*
 * Lets the player choose a gift for one soulmate and give several of it at once. The choice lives
 * in chosen: a click in the list sets it and draws again, and draw marks its cell, describes it
 * and sets the picker's range from the bag. The button then hands gift and count to
 * giveWithThanks.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateGiftRef } from '@gen/refs';
import { SoulmateGiftDialogUI } from '@gen/ui/soulmate/view/SoulmateGiftDialogUI';
import { eGetWayType } from '@/data/constants';
import { fitDialog } from '@/game/view/common/fitDialog';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { giftsFor, giveWithThanks } from './giveGift';

/** All gifts, to be given many at a time. */
export class SoulmateGiftDialog extends BaseMediator<SoulmateGiftDialogUI, number> {
  static readonly NAME = 'SoulmateGiftDialog';

  private chosen?: SoulmateGiftRef;

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateGiftDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnShop.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.SoulmateShop, event));
    // A picker standing at 0 still asks for one: 0 becomes 1, while 7 stays 7.
    ui.btnGive.onClick(({ target }) =>
      giveWithThanks(this.getArgs(), this.chosen!, Math.max(ui.picker.count, 1), target),
    );
    ui.list.onSelect = index => {
      this.chosen = ui.list.array[index];
      this.draw();
    };
    // The list needs its rows before the two lines below go by its size.
    this.draw();
    fitDialog(ui, ui.list);
    // The gap above the list is repeated below it: with the list at 120, the picture at 100 and a
    // list 300 high, the picture gets 340.
    ui.imgGifts.height = ui.list.height + 2 * (ui.list.y - ui.imgGifts.y);
  }

  override draw() {
    const { ui } = this;
    const soulmateRefId = this.getArgs();
    const gifts = giftsFor(soulmateRefId);
    // Before any click the first gift is taken, so giftsFor must return at least one. The choice
    // outlives later draws, and its cell is found by identity, so the same ref objects have to
    // come back.
    const chosen = this.chosen ?? gifts[0]!;
    this.chosen = chosen;
    ui.list.renderHandler = (cell, _, gift) => cell.setData(gift, soulmateRefId, gift === chosen);
    ui.list.array = gifts;
    const item = new ItemVO(chosen.refId);
    ui.lbName.text = item.itemName;
    ui.lbDesc.text = item.itemDesc;
    ui.picker.setRange(item.getBagCount());
  }
}
