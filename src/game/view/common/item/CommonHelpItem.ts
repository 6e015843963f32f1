import { CommonHelpItemUI } from '@gen/ui/common/item/CommonHelpItemUI';

/** One paragraph of a help text. */
export class CommonHelpItem extends CommonHelpItemUI {
  setData(text: string) {
    this.lbText.innerHTML = text;
  }
}
