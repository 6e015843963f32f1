/*
 * Shows what the next home level brings and costs, and buys it. The level is read afresh from the
 * shared home record, so after a successful request, whose reply writes the new level there,
 * drawing and the next purchase both go by it. The dialog listens for item changes as well,
 * because they decide what can be paid.
 */
import { CmdCode } from '@gen/net';
import { HomeLevelDialogUI } from '@gen/ui/home/HomeLevelDialogUI';
import { Language } from '@/data/Language';
import { HomeLevelRefMgr } from '@/data/ref/HomeLevelRefMgr';
import { Confetti } from '@/game/view/common/item/Confetti';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { drawCost } from '@/game/view/manor/drawCost';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { harvestRatio } from './homeRules';

/** What the home gets next, and what that takes. */
export class HomeLevelDialog extends BaseMediator<HomeLevelDialogUI> {
  static readonly NAME = 'HomeLevelDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new HomeLevelDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.HomeLevelUp];
  }

  override onInitUI() {
    const { list, btnUp } = this.ui;
    list.renderHandler = (cell, _, item: ItemVO) => drawCost(cell, item);
    btnUp.onClick(event => this.build(event));
  }

  private get level() {
    return FarmProxy.re.home.record.level;
  }

  /** Nothing once all is there. */
  private get next() {
    return HomeLevelRefMgr.it.getHomeLevelRef(this.level + 1);
  }

  override draw() {
    const { ui, level, next } = this;
    // At the highest level there is no next one, so the present level is shown with its own bonus
    // and nothing to pay.
    const shown = next ?? HomeLevelRefMgr.it.getHomeLevelRef(level)!;
    // harvestRatio gives a factor, and only what lies above 1 is bonus: 1.15 becomes 15%.
    const percent = (of: number) => `${Math.round((harvestRatio(of) - 1) * 100)}%`;
    ui.lbName.text = `${shown.level}级　${shown.name}`;
    ui.lbDesc.text = shown.desc;
    ui.lbBonus.text = next ? `农场收成 +${percent(level)} → +${percent(next.level)}` : `农场收成 +${percent(level)}`;
    ui.list.array = ItemUtils.design2itemList(next?.cost ?? '');
    ui.btnUp.skin = next ? 'btn-yellow' : 'btn-grey';
    ui.btnUp.label = next ? '扩建' : '已满级';
  }

  private celebrate() {
    const confetti = new Confetti();
    // The confetti needs the dialog's size before it bursts.
    Object.assign(confetti, { width: this.ui.width, height: this.ui.height });
    this.ui.addChild(confetti).burst();
  }

  private async build(event: ClickEvent) {
    // Taken once, so that the check and the payment list concern the same level.
    const { next } = this;
    if (!next) return UIHelper.showTips('家里已经样样齐全了');
    // This check only adds a tip; the one below is what ends the attempt.
    if (!ItemUtils.isCostEnough(next.cost)) UIHelper.showTips(Language.p584);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(next.cost, event, HomeLevelDialog.NAME)) return;
    BeMgr.it.bindCode(event.target, CmdCode.HomeLevelUp);
    await FarmProxy.re.home.sendLevelUp();
    UIHelper.showTips(Language.p20);
    // The player may have closed the dialog while the server was answering.
    if (this.isOpen) this.celebrate();
  }
}
