/*
 * Lets the player choose a kind of flower and a number, previews the gain and sends the gift. The
 * selected index of the list decides the flower: draw sets the picker's limit from it, and
 * drawGain and give read it again. The receiver's looks are fetched separately and fill in when
 * they arrive.
 */
import { CmdCode } from '@gen/net';
import { ItemFlowerUseDialogUI } from '@gen/ui/item/ItemFlowerUseDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { flowerEffect } from './flowerEffect';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';

const { AFLOWER, ATULIP } = eCURRENCY_INITIAL_TYPE;
/**
 * The list shows them in this order, and its selected index is looked up here again.
 */
const FLOWERS = [AFLOWER, ATULIP];

/** Gives flowers to another player. */
export class ItemFlowerUseDialog extends BaseMediator<ItemFlowerUseDialogUI, [playerId: number, nickname: string]> {
  static readonly NAME = 'ItemFlowerUseDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemFlowerUseDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { list, picker, lbTarget, btnConfirm } = this.ui;
    lbTarget.text = `送给 ${this.getArgs()[1]}`;
    list.renderHandler = (cell, index, flower) => cell.setData(flower, index === list.selectedIndex);
    list.onSelect = () => this.draw();
    // Starts at the first kind that is held: with only tulips that is 1. With none findIndex gives
    // -1, which becomes 0 so that a flower is still selected.
    list.selectedIndex = Math.max(
      FLOWERS.findIndex(flower => ItemProxy.re.hasItem(flower)),
      0,
    );
    picker.onChange = count => this.drawGain(count);
    btnConfirm.onClick(event => this.give(event));
    this.drawReceiver();
  }

  private async drawReceiver() {
    const { look, playerPersonality, vipLevel } = await FriendProxy.re.requestPlayer(this.getArgs()[0]);
    // The dialog may have been closed while the player was being requested; then its parts are no
    // longer to be touched.
    if (this.isShut) return;
    this.ui.head.setData(playerPersonality, vipLevel);
    DressHelper.putModelWithClothes(this.ui.boxModel, look.clothingRefId);
  }

  private get flower() {
    // Made anew from the selection each time, so it follows the list without a field to keep in
    // step.
    return new ItemVO(FLOWERS[this.ui.list.selectedIndex]!);
  }

  override draw() {
    this.ui.list.array = FLOWERS.map(flower => new ItemVO(flower));
    this.ui.picker.setRange(this.flower.getBagCount());
  }

  private drawGain(count: number) {
    // With nothing to give, the preview shows what a single flower would bring.
    const { friendship, charm } = flowerEffect(this.flower.itemRefId, Math.max(count, 1));
    this.ui.lbGain.innerHTML = `${StringUtil.format(Language.xf83, friendship)}　　${StringUtil.format(Language.xf84, charm)}`;
  }

  private async give({ target }: ClickEvent) {
    const [playerId] = this.getArgs();
    // Flower and count are read before the request, so a change of selection during the wait does
    // not alter the gift.
    const { itemRefId } = this.flower;
    const { count } = this.ui.picker;
    // A count of 0 leads to the places where the flower can be had.
    if (!count) return UIHelper.showItemGetWay(this.flower, ItemFlowerUseDialog.NAME);
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    await FriendProxy.re.sendFlowers(playerId, itemRefId, count);
    // Closes only after the answer, so a failed request leaves the dialog open.
    this.onBtnClose();
  }
}
