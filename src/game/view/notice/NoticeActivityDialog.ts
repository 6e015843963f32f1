/*
 * Shows the unread game notices as one text, and lets the player switch this pop-up off.
 */
import { NoticeActivityNoticeDialogUI } from '@gen/ui/notice/NoticeActivityNoticeDialogUI';
import { eNOTICE_TYPE } from '@/data/constants';
import { HtmlLabel } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { NoticeProxy } from './NoticeProxy';

/** News of an activity, for whoever wants them. */
export class NoticeActivityDialog extends BaseMediator<NoticeActivityNoticeDialogUI> {
  static readonly NAME = 'NoticeActivityDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new NoticeActivityNoticeDialogUI());
  }

  override onInitUI() {
    const { panel, checkOff } = this.ui;
    const notices = NoticeProxy.re.getNew(eNOTICE_TYPE.GAME);
    // One label holds them all, with an empty line between two notices.
    const innerHTML = notices.map(({ text }) => text).join('<br><br>');
    panel.addChild(Object.assign(new HtmlLabel(), { style: 'body', width: panel.width, innerHTML }));
    // The box says off while the flag says on, hence the negation: ticked sends false.
    checkOff.onChange = off => NoticeProxy.re.sendActivityNoticeSwitch(!off);
    // Comes after getNew, which leaves notices out once they are read.
    NoticeProxy.re.markRead(notices);
  }
}
