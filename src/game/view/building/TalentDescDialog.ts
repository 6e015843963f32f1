import { TalentDescDialogUI } from '@gen/ui/building/TalentDescDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Says what a talent's attributes are made of. */
export class TalentDescDialog extends BaseMediator<TalentDescDialogUI> {
  static readonly NAME = 'TalentDescDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentDescDialogUI());
  }
}
