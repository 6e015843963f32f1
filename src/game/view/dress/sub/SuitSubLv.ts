/*
 * Shows a suit's level and experience and asks for the next level. The method setData reads the
 * progress from SuitProxy, fills labels, bar, items and button, and binds the click to levelUp.
 * That method reads the progress again, so it judges the state at the click. Its checks go in
 * order: suit not active, no further level at this stage, enough items, too few. Only enough items
 * lead to a request; the other cases end in a tip.
 */
import type { ClothingSuitRef } from '@gen/refs';
import { SuitSubLvUI } from '@gen/ui/dress/suit/SuitSubLvUI';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Tween } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { DressProxy } from '../DressProxy';
import { RPDressPath } from '../dressCtrl';
import { SuitProxy } from '../SuitProxy';
import { expOf, expToNext, LEVEL_ITEMS } from '../suitRules';

const FILL_MS = 350;

/** A suit's level, and the thread and cloth that raise it. */
export class SuitSubLv extends SuitSubLvUI {
  setData(suit: ClothingSuitRef, lively = false) {
    const progress = SuitProxy.re.getInfo(suit.refId);
    const { level, stage, curExp } = progress;
    const { exp } = ClothingSuitRefMgr.it.getLvRef(suit.expLevelRefId, level);
    const isActive = !!DressProxy.re.getSuitInfo(suit.refId);
    this.lbStage.text = `${stage}阶`;
    this.lbLevel.text = `${level}级`;
    this.lbTop.text = `上限${ClothingSuitRefMgr.it.getLvMax(suit.expLevelRefId, stage)}级`;
    this.bar.label = `${curExp}/${exp}`;
    // With curExp 30 and exp 120 the bar stands at 0.25; the cap holds it at 1 when curExp is
    // larger than exp.
    const value = Math.min(curExp / exp, 1);
    if (lively) {
      this.bar.value = 0;
      Tween.to(this.bar, { value }, FILL_MS);
    } else this.bar.value = value;

    this.listItem.renderHandler = (cell, _, id: number) => {
      // The inner ItemVO serves only to ask the bag for the count, which the outer one then
      // carries into the cell.
      cell.item.setData(new ItemVO(id, new ItemVO(id).getBagCount()));
      cell.lbExp.text = `${Language.w217}${expOf(id)}`;
    };
    this.listItem.array = LEVEL_ITEMS;
    // The grey skin does not block the click: levelUp still runs and tells the player what is
    // missing.
    this.btnLevel.skin = SuitProxy.re.canLevelUp(suit) ? 'btn-yellow' : 'btn-grey';
    this.lbHint.text = isActive ? '' : '集齐后可培养';
    this.btnLevel.onClick(() => this.levelUp(suit));
    RPMgr.setNode(this.btnLevel, RPDressPath.suitLevel(suit));
  }

  private levelUp(suit: ClothingSuitRef) {
    const progress = SuitProxy.re.getInfo(suit.refId);
    if (!DressProxy.re.getSuitInfo(suit.refId)) return UIHelper.showTips(Language.w219);
    if (expToNext(suit, progress) === undefined) {
      const { it } = ClothingSuitRefMgr;
      // Relies on getStageRef answering a stage past the last with a row of the present stage. If
      // the row for stage 3 + 1 has stage 4, the tip names stage 4 instead.
      const isLast = it.getStageRef(suit.refId, progress.stage + 1).stage === progress.stage;
      return UIHelper.showTips(isLast ? Language.w222 : StringUtil.format(Language.w210, progress.stage + 1));
    }
    if (SuitProxy.re.canLevelUp(suit)) return void SuitProxy.re.requestLevelUp(suit.refId);
    const thread = new ItemVO(LEVEL_ITEMS[0]!);
    UIHelper.showTips(thread.itemName + Language.p16);
    UIHelper.showItemGetWay(thread);
  }
}
