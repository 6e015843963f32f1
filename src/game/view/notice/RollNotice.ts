import { RollNoticeUI } from '@gen/ui/notice/RollNoticeUI';
import type { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { Ease, HtmlLabel, Tween } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';

const MS_PER_PIXEL = 9;
/** Under the entry icons at the top of the city. */
const Y = 258;

interface NoticeEvent {
  eventName: string;
  args: { notice: NoticeVO; hasNotice: boolean };
}

/** A band over the city on which notices run by, one after another. */
export class RollNotice extends RollNoticeUI {
  private static band: RollNotice | null = null;
  private readonly waiting: string[] = [];

  /** From now on it comes whenever there is something to tell. */
  static listen() {
    EventCenter.ED.on(NotifyName.NOTICE, RollNotice, RollNotice.hear);
  }

  private static hear({ eventName, args }: NoticeEvent) {
    const city = ViewMgr.it.getMediator(ViewMgr.it.home)?.ui;
    if (!city || eventName !== NotifyName.NOTICE_OPEN || !args.hasNotice) return;
    RollNotice.band ??= city.addChild(Object.assign(new RollNotice(), { centerX: 0, y: Y, mouseEnabled: false }));
    RollNotice.band.add(args.notice.text);
  }

  private add(text: string) {
    this.waiting.push(text);
    if (this.waiting.length === 1) this.run();
  }

  private run() {
    const { boxText, waiting } = this;
    const label = Object.assign(new HtmlLabel(), { style: 'toast', wrap: false, height: 46, innerHTML: waiting[0] });
    label.x = boxText.width;
    boxText.addChild(label);
    const way = boxText.width + label.width;
    Tween.to(label, { x: -label.width }, way * MS_PER_PIXEL, Ease.linear, () => {
      label.destroy();
      waiting.shift();
      if (waiting.length) this.run();
      else this.destroy();
    });
  }

  override destroy() {
    if (RollNotice.band === this) RollNotice.band = null;
    super.destroy();
  }
}
