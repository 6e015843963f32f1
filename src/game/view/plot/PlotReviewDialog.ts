import { CommonHelpDialog } from '@/game/view/common/CommonHelpDialog';

/** What was said so far, the last words in sight. */
export class PlotReviewDialog extends CommonHelpDialog {
  static override readonly NAME = 'PlotReviewDialog';

  override onInitUI() {
    super.onInitUI();
    const { panel } = this.ui;
    panel.scrollPosition = panel.contentSize;
  }
}
