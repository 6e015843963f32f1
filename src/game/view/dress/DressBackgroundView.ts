/*
 * Lists the backgrounds and switches between them. A tap goes through `choose` to a request by
 * `DressProxy`; the `ClothingChangeBmg` notification then refreshes the list, whose cells read
 * afresh which room is in use and which are owned.
 */
import { CmdCode } from '@gen/net';
import type { ClothingBmgRef } from '@gen/refs';
import { DressBackgroundViewUI } from '@gen/ui/dress/DressBackgroundViewUI';
import { Language } from '@/data/Language';
import { ClothingBmgRefMgr } from '@/data/ref/ClothingBmgRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';

/** Rooms to be seen in; a new one is paid for once. */
export class DressBackgroundView extends BaseMediator<DressBackgroundViewUI> {
  static readonly NAME = 'DressBackgroundView';

  init() {
    this.toDialog();
    this.setViewComponent(new DressBackgroundViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ClothingChangeBmg];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell, _, { refId, name, cost }: ClothingBmgRef) => {
      const isShown = refId === DressProxy.re.backgroundId;
      const [price] = ItemUtils.design2itemList(cost);
      cell.imgCard.skin = isShown ? 'card-hot' : 'card';
      cell.imgRoom.skin = new ItemVO(refId).getItemIcon();
      cell.lbName.text = name;
      // A room with an empty cost has no price item and counts as owned by everybody.
      const owned = !price || ItemProxy.re.hasItem(refId);
      cell.lbCost.text = isShown ? '正在用' : owned ? Language.p294 : `${price.count}${price.itemName}`;
    };
    list.onSelect = (_, room) => this.choose(room);
    list.array = ClothingBmgRefMgr.it.getRefs();
  }

  private choose({ refId, name, cost }: ClothingBmgRef) {
    // The room in use needs no request, and no question about paying again.
    if (refId === DressProxy.re.backgroundId) return;
    const change = () => DressProxy.re.requestChangeBackground(refId);
    // Free rooms and those paid for earlier change at once, without a question.
    if (!cost || ItemProxy.re.hasItem(refId)) return void change();
    const [price] = ItemUtils.design2itemList(cost);
    UIHelper.showConfirmView(`花费${price!.count}${price!.itemName}换上“${name}”？`, () => {
      // Whether the player can afford it is checked only after his yes; if he can't, no request
      // goes out.
      if (ItemUtils.checkAndShowConsumeEnough(cost, DressBackgroundView.NAME)) change();
    });
  }
}
