/*
 * Celebrates one rise in intimacy: the old and the new level, the reward, and the soulmate in what
 * he wears now. Everything about the rise comes from the message given as argument. Several rises
 * are shown one after another, since each dialog asks SoulmateProxy for the next when it closes.
 */
import type { net } from '@gen/net';
import { SoulmateIntimacyUpDialogUI } from '@gen/ui/soulmate/view/SoulmateIntimacyUpDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { safely } from '@/qj/util/safely';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateFigure } from './item/SoulmateFigure';
import { riseHearts } from './riseHearts';
import { SoulmateProxy } from './SoulmateProxy';

const POP_MS = 420;

/** Two have come closer. */
export class SoulmateIntimacyUpDialog extends BaseMediator<SoulmateIntimacyUpDialogUI, net.CmdSoulmateIntimacyInfoBC> {
  static readonly NAME = 'SoulmateIntimacyUpDialog';
  static readonly fnId = eOpenRefId.soulmate;

  init() {
    this.toMoment();
    this.setViewComponent(new SoulmateIntimacyUpDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { soulmateRefId, intimacy } = this.getArgs();
    const { oldLevel, level, reward } = intimacy!;
    const { it } = SoulmateIntimacyLevelRefMgr;
    // A level is also the refId of its row, so a rise from 3 to 4 reads rows 3 and 4. A rise over
    // several levels shows just its two ends.
    const [before, now] = [oldLevel, level].map(refId => it.getSoulmateIntimacyLevelRefById(refId)!);
    ui.onClick(() => this.onBtnClose());
    turnRays(ui.imgRays);
    ui.imgMan.skin = SoulmateFigure.halfOf(SoulmateProxy.re.getInfo(soulmateRefId)!.clothingRefId);
    ui.labTcCount.text = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name + Language.p683;
    ui.labBeforeNum.text = `${before!.refId}`;
    ui.labBeforeName.text = before!.name;
    ui.labCurNum.text = `${now!.refId}`;
    ui.labCurName.text = now!.name;
    ui.intimacy1.value = ui.intimacy2.value = 1;
    const items: ItemVO[] = [];
    // The result is not used; the rows below come from items itself.
    ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
    ui.listItem.renderHandler = (cell, _, item) => safely(() => cell.setData(item));
    ui.listItem.array = items;
    riseHearts(ui.imgMan);
    // Has to stand before the scale is set, otherwise the box would stay small for those who want
    // no movement.
    if (wantsStillness()) return;
    ui.boxCur.scale.set(0.4);
    // Grows from 0.4 to full size; backOut goes a little beyond 1 before it settles.
    Tween.to(ui.boxCur.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }

  /**
   * The chain ends when takeRise has nothing more. It must hand out each rise once, or closing
   * would open the same one again.
   */
  override finalClose() {
    const next = SoulmateProxy.re.takeRise();
    if (next) ViewMgr.it.push(SoulmateIntimacyUpDialog, next);
  }
}
