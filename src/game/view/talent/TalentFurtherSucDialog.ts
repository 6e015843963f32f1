/*
 * Celebrates a talent's new star. The id comes in as the argument, and star, name and line are
 * read from TalentProxy when the UI is set up, so the new star must be stored there before this
 * opens.
 */
import { TalentFurtherSucDialogUI } from '@gen/ui/talent/TalentFurtherSucDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { praise } from './praise';
import { TalentProxy } from './TalentProxy';

/** A talent has won a star. */
export class TalentFurtherSucDialog extends BaseMediator<TalentFurtherSucDialogUI, number> {
  static readonly NAME = 'TalentFurtherSucDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new TalentFurtherSucDialogUI());
  }

  override onInitUI() {
    const { ref, star } = TalentProxy.re.getTalentInfoVO(this.getArgs())!;
    this.ui.onClick(() => this.onBtnClose());
    praise(this.ui, { refId: ref.refId, star, title: `${ref.name} 升至${star}星`, line: ref.line2 });
  }
}
