/*
 * Shows one title and changes the background skin when its row is selected.
 */
import { NoticeTabItemUI } from '@gen/ui/notice/item/NoticeTabItemUI';

export class NoticeTabItem extends NoticeTabItemUI {
  setData(title: string, selected: boolean) {
    this.lbName.text = title;
    this.imgBg.skin = selected ? 'card-hot' : 'card';
  }
}
