/*
 * Lists those of a soulmate's letters that bring clothes, under a hint that names him; the
 * soulmate's refId is the argument.
 */
import { SoulmateDressLiwuDialogUI } from '@gen/ui/soulmate/SoulmateDressLiwuDialogUI';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { clothingWith } from './item/SoulmateDressLiWuItem';

/** The clothes that come with somebody's letters. */
export class SoulmateDressLiwuDialog extends BaseMediator<SoulmateDressLiwuDialogUI, number> {
  static readonly NAME = 'SoulmateDressLiwuDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateDressLiwuDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs();
    ui.lbHint.text = `${SoulmateRefMgr.it.getSoulmateRefById(refId)!.name}写信来，常捎上一身。读完信就穿得上`;
    // A letter for which clothingWith gives nothing gets no row, so the list can be shorter than
    // the letters, or empty.
    ui.list.array = SoulmateLetterRefMgr.it.getLettersOf(refId).filter(clothingWith);
    // Comes last, when the list already has its rows.
    fitDialog(ui, ui.list);
  }
}
