/*
 * Shows a text paragraph by paragraph in a panel that grows with it up to a limit. The caller's
 * own text goes first; otherwise refId picks one from the table for before or after login.
 */
import { CommonHelpDialogUI } from '@gen/ui/common/CommonHelpDialogUI';
import { PreDescRefMgr } from '@/data/ref/PreDescRefMgr';
import { SystemDescRefMgr } from '@/data/ref/SystemDescRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { CommonHelpItem } from './item/CommonHelpItem';

const PARAGRAPH_GAP = 21;
const BELOW_PANEL = 50;

type Args = [
  refId: number,
  text?: string,
  title?: string,
  /** The text is one of those that are shown before login. */
  preLogin?: boolean,
];

/** Explains a feature, or shows a text of the caller. */
export class CommonHelpDialog extends BaseMediator<CommonHelpDialogUI, Args> {
  static readonly NAME: string = 'CommonHelpDialog';

  private readonly maxHeight = 600;

  init() {
    this.toDialog();
    this.setViewComponent(new CommonHelpDialogUI());
  }

  override onInitUI() {
    const { panel, imgArrow } = this.ui;
    const [refId, ownText, title, preLogin] = this.getArgs();
    const row = preLogin ? PreDescRefMgr.it.getDescRefById(refId) : SystemDescRefMgr.it.getSystemDescRefById(refId);
    const text = ownText || row?.desc;
    // With no text at all, panel and arrow stay hidden and the window keeps its height.
    panel.visible = imgArrow.visible = !!text;
    if (!text) return;
    if (title) this.setTitle(title);

    let y = 0;
    for (const paragraph of text.split('<br><br>')) {
      const item = new CommonHelpItem();
      item.setData(paragraph);
      item.y = y;
      panel.addChild(item);
      y += item.height + PARAGRAPH_GAP;
    }
    // y includes a gap after the last paragraph: heights of 100 and 200 give 100 + 21 + 200 + 21 =
    // 342, without an arrow. From 600 on the panel stops growing and the arrow shows.
    panel.height = Math.min(this.maxHeight, y);
    imgArrow.visible = y >= this.maxHeight;
    this.ui.height = panel.y + panel.height + BELOW_PANEL;
  }
}
