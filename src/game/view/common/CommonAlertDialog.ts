import { CommonAlertDialogUI } from '@gen/ui/common/CommonAlertDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';

const CONTENT_TOP = 92;
const BELOW_CONTENT = 168;

/** The words before a cost's icon, its skin, and the words after it. */
type CostLine = [before: string, skin: string, after: string];

type Args = [
  text: string,
  confirm?: (() => void) | null,
  cancel?: (() => void) | null,
  confirmLabel?: string | null,
  cancelLabel?: string | null,
  unused?: null,
  /** What kind of question it is, such as DIAMOND_BUY. */
  kind?: string,
  cost?: CostLine,
];

/** Asks yes or no. */
export class CommonAlertDialog extends BaseMediator<CommonAlertDialogUI, Args> {
  static readonly NAME: string = 'CommonAlertDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonAlertDialogUI());
  }

  override onInitUI() {
    this.ui.btnConfirm.onClick(() => this.answer(this.getArgs()[1]));
    this.ui.btnCancel.onClick(() => this.answer(this.getArgs()[2]));
  }

  override draw() {
    const { ui } = this;
    const [text, , , confirmLabel, cancelLabel, , , cost] = this.getArgs();
    ui.lbContent.innerHTML = cost ? '' : text;
    ui.boxCost.visible = !!cost;
    if (cost) [ui.lbBefore.text, ui.imgCost.skin, ui.lbAfter.text] = cost;
    if (confirmLabel) ui.btnConfirm.label = confirmLabel;
    if (cancelLabel) ui.btnCancel.label = cancelLabel;
    const content = cost ? ui.boxCost : ui.lbContent;
    ui.height = CONTENT_TOP + content.height + BELOW_CONTENT;
  }

  /** Closes first: what follows may ask the next question. */
  private answer(callback?: (() => void) | null) {
    this.onBtnClose();
    callback?.();
  }
}
