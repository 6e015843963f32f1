import { FeastEnterDialogUI } from '@gen/ui/feast/FeastEnterDialogUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { sayingFor } from './feastWords';

/** Whoever comes to the feast for the first time is shown to his seat, or to what he taps. */
export class FeastEnterDialog extends BaseMediator<FeastEnterDialogUI, (page: number) => void> {
  static readonly NAME = 'FeastEnterDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastEnterDialogUI());
  }

  override onInitUI() {
    const { lbText, btnGo, card1, card2, card3 } = this.ui;
    lbText.text = sayingFor('welcome');
    btnGo.onClick(() => this.onBtnClose());
    for (const [page, card] of [card1, card2, card3].entries()) {
      UIHelper.bindClick(card, () => {
        this.getArgs()(page);
        this.onBtnClose();
      });
    }
  }
}
