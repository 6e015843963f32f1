/*
 * Sells one attempt at a time of the item whose id is the window's argument. The drawing and the
 * button both read the offer afresh from VipProxy, so the price shown and the price checked come
 * from the same calculation. A confirmed purchase goes out through send2402, and the dialog lists
 * that same command among its interests.
 */
import { CmdCode } from '@gen/net';
import { CommonVipBuyCountDialogUI } from '@gen/ui/common/CommonVipBuyCountDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VipProxy } from './VipProxy';

/** Buys one more attempt of a kind; `_args` is its item. */
export class CommonVipBuyCountDialog extends BaseMediator<CommonVipBuyCountDialogUI, number> {
  static readonly NAME = 'CommonVipBuyCountDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonVipBuyCountDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.VipBuyModuleChallengeCount];
  }

  override onInitUI() {
    this.ui.boxRestore.setData(this.getArgs());
    this.ui.btnCancel.onClick(() => this.onBtnClose());
    this.ui.btnConfirm.onClick(event => this.buy(event));
  }

  private get offer() {
    return VipProxy.re.getModuleLeftBuyCount(this.getArgs());
  }

  override draw() {
    const { lb1, imgIcon, lb2, lb3, btnConfirm } = this.ui;
    const { count, cost } = this.offer;
    const { vipLevel } = GlobalData.player;
    // Needs a row for the player's VIP level and this item, since its reward is read without a
    // fallback.
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, this.getArgs());
    const [reward] = ItemUtils.design2itemList(row!.reward);
    const [price] = cost;
    lb1.text = Language.p117;
    imgIcon.skin = price!.getItemIcon();
    lb2.text = `${price!.count}${Language.p118}${reward!.count}${Language.p119}${reward!.itemName}`;
    // The count goes below zero when more was bought than the level allows: a limit of 3 with 4
    // bought gives -1, shown as 0.
    lb3.text = `(${StringUtil.format(Language.y164, Math.max(count, 0))})`;
    btnConfirm.gray = count <= 0;
  }

  private buy(event: ClickEvent) {
    const { count, cost } = this.offer;
    // Comes before the cost check, because a sold-out offer still carries a price: past the end of
    // the price list VipProxy falls back to the last one.
    if (count <= 0) return UIHelper.showTips(VipProxy.re.getSoldOutTip(this.getArgs()));
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event, CommonVipBuyCountDialog.NAME)) return;
    BeMgr.it.bindCode(event.target, CmdCode.VipBuyModuleChallengeCount);
    VipProxy.re.send2402(this.getArgs());
  }
}
