import { FeastEnterDialogUI } from '@gen/ui/feast/FeastEnterDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { sayingFor } from './feastWords';

/** Whoever comes to the feast for the first time is shown to his seat. */
export class FeastEnterDialog extends BaseMediator<FeastEnterDialogUI> {
  static readonly NAME = 'FeastEnterDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastEnterDialogUI());
  }

  override onInitUI() {
    const { lbText, btnGo } = this.ui;
    lbText.text = sayingFor('welcome');
    btnGo.onClick(() => this.onBtnClose());
  }
}
