/*
 * Lists what can be won below an optional text. The sizes build on each other, from the text to
 * the list to the window, so the order of the steps matters.
 */
import { CommonRewardPreviewDialogUI } from '@gen/ui/common/CommonRewardPreviewDialogUI';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

const GAP = 16;
const BOTTOM = 40;
const MAX_LIST = 520;

interface Args {
  desc: string;
  itemList: ItemVO[];
  /** Everything comes twice. */
  double?: boolean;
  title?: string;
}

/** What can be won. */
export class CommonRewardPreviewDialog extends BaseMediator<CommonRewardPreviewDialogUI, Args> {
  static readonly NAME = 'CommonRewardPreviewDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonRewardPreviewDialogUI());
  }

  override onInitUI() {
    const { lbDesc, list } = this.ui;
    const { desc, itemList, double, title } = this.getArgs();
    if (title) this.setTitle(title);
    lbDesc.innerHTML = desc;
    if (desc) list.y = lbDesc.y + lbDesc.height + GAP;
    list.renderHandler = (cell, _, item) => {
      cell.setData(item);
      // Adds to the number that setData has put there, so 5 turns into 5×2.
      if (double) cell.box.setLabNum(`${cell.box.labNum.text}×2`);
    };
    list.array = itemList;
    // Content of 300 gives a list of 300, content of 700 one of 520.
    list.height = Math.min(list.contentSize, MAX_LIST);
    this.ui.height = list.y + list.height + BOTTOM;
  }
}
