import { RollNoticeUI } from '@gen/ui/notice/RollNoticeUI';
import type { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { Ease, HtmlLabel, Tween } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';

const MS_PER_PIXEL = 9;
/** Across the square with the fountain: below the shops, above all icons. */
const BOTTOM = 366;

interface NoticeEvent {
  eventName: string;
  args: { notice: NoticeVO; hasNotice: boolean };
}

/** A band over the city on which notices run by, one after another. */
export class RollNotice extends RollNoticeUI {
  private static readonly waiting: string[] = [];
  private static band: RollNotice | null = null;

  /** From now on it comes whenever there is something to tell. */
  static listen() {
    RollNotice.waiting.length = 0;
    EventCenter.ED.on(NotifyName.NOTICE, RollNotice, RollNotice.hear);
    EventCenter.ED.on(NotifyName.GuideClear, RollNotice, RollNotice.next);
  }

  private static hear({ eventName, args }: NoticeEvent) {
    if (eventName !== NotifyName.NOTICE_OPEN || !args.hasNotice) return;
    RollNotice.waiting.push(args.notice.text);
    RollNotice.next();
  }

  /** Who is being taught something hears it afterwards. */
  private static next() {
    const city = ViewMgr.it.getMediator(ViewMgr.it.home)?.ui;
    if (!city || RollNotice.band || GuideNewProxy.re.lesson || !RollNotice.waiting.length) return;
    RollNotice.band = city.addChild(
      Object.assign(new RollNotice(), { centerX: 0, bottom: BOTTOM, mouseEnabled: false }),
    );
    RollNotice.band.run(RollNotice.waiting.shift()!);
  }

  private run(innerHTML: string) {
    const { boxText } = this;
    const label = Object.assign(new HtmlLabel(), { style: 'toast', wrap: false, height: 46, innerHTML });
    label.x = boxText.width;
    boxText.addChild(label);
    const way = boxText.width + label.width;
    Tween.to(label, { x: -label.width }, way * MS_PER_PIXEL, Ease.linear, () => {
      this.destroy();
      RollNotice.next();
    });
  }

  override destroy() {
    if (RollNotice.band === this) RollNotice.band = null;
    super.destroy();
  }
}
