/*
 * Hands the input to sendFeedback and closes only if that reports success, so that after an empty
 * or failed message the dialog stays open with the text in it.
 */
import { FeedbackDialogUI } from '@gen/ui/setUp/FeedbackDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { sendFeedback } from './sendFeedback';

/** A message to the people who run the game. */
export class FeedbackDialog extends BaseMediator<FeedbackDialogUI> {
  static readonly NAME = 'FeedbackDialog';

  init() {
    this.toDialog(true);
    this.setViewComponent(new FeedbackDialogUI());
  }

  override onInitUI() {
    const { btnSend, input } = this.ui;
    btnSend.onClick(async () => {
      if (await sendFeedback(input)) this.onBtnClose();
    });
  }
}
