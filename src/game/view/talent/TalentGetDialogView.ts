/*
 * Presents a newcomer by the id in the argument, and a click closes it. Name and line come from
 * the reference data instead of TalentProxy, and the star shown is fixed at 0.
 */
import { TalentGetDialogViewUI } from '@gen/ui/talent/TalentGetDialogViewUI';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { praise } from './praise';

/** Somebody new has come. */
export class TalentGetDialogView extends BaseMediator<TalentGetDialogViewUI, number> {
  static readonly NAME = 'TalentGetDialogView';

  init() {
    this.toMoment();
    this.setViewComponent(new TalentGetDialogViewUI());
  }

  override onInitUI() {
    const { refId, name, line1 } = TalentRefMgr.it.getTalentRefById(this.getArgs())!;
    this.ui.onClick(() => this.onBtnClose());
    praise(this.ui, { refId, star: 0, title: `${name} 来了！`, line: line1 });
  }
}
