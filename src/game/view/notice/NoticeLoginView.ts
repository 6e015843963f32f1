/*
 * Lists the readable notices and shows the text of the chosen one. onInitUI filters and names the
 * rows; the two buttons, a tapped row and the opening itself then go through show, which keeps
 * selection, buttons and text in step. At least one notice must be left after filtering, since the
 * opening shows one at once.
 */
import { NoticeLoginViewUI } from '@gen/ui/notice/NoticeLoginViewUI';
import type { eNOTICE_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import type { NoticeVO } from '@/data/NoticeVO';
import { SdkPlatform } from '@/login/SdkPlatform';
import { HtmlLabel } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { NoticeProxy } from './NoticeProxy';

/** The operator's notices: those of one kind, or all. */
export class NoticeLoginView extends BaseMediator<NoticeLoginViewUI, eNOTICE_TYPE | undefined> {
  static readonly NAME = 'NoticeLoginView';

  private notices: NoticeVO[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new NoticeLoginViewUI());
  }

  override onInitUI() {
    const { list, btnLeft, btnRight, btnGroup } = this.ui;
    const wanted = this.getArgs();
    // Without an argument the first test lets all kinds pass.
    this.notices = NoticeProxy.re.readable.filter(({ kind }) => !wanted || kind === wanted);
    list.renderHandler = (cell, index, title) => cell.setData(title, index === list.selectedIndex);
    list.onSelect = index => this.show(index);
    // A notice without a title takes the text for its kind.
    list.array = this.notices.map(({ title, kind }) => title || Language.cNOTICE_TXT[kind]!);
    btnLeft.onClick(() => this.show(list.selectedIndex - 1));
    btnRight.onClick(() => this.show(list.selectedIndex + 1));
    btnGroup.onClick(() => SdkPlatform.instance.joinGroup());
    // Opened for news, it begins with them.
    this.show(Math.max(this.notices.findIndex(NoticeProxy.re.isNew), 0));
    // Marked last, since the search for a new one above has to see them unread.
    NoticeProxy.re.markRead(this.notices);
  }

  private show(index: number) {
    const { list, panel, btnLeft, btnRight } = this.ui;
    list.selectedIndex = index;
    // Scrolls to the row before: index 3 goes to 2, index 0 stays at 0.
    list.scrollTo(Math.max(index - 1, 0));
    // Each button is hidden at its end of the list, which keeps its steps of one within bounds.
    btnLeft.visible = index > 0;
    btnRight.visible = index < this.notices.length - 1;
    // The former text is destroyed, not just taken off, so one label is left at a time.
    for (const old of panel.removeChildren()) old.destroy();
    const notice = this.notices[index]!;
    panel.addChild(Object.assign(new HtmlLabel(), { style: 'body', width: panel.width, innerHTML: notice.text }));
  }
}
