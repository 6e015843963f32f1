import type { MainCityViewUI } from '@gen/ui/mainCity/MainCityViewUI';
import { RollNoticeUI } from '@gen/ui/notice/RollNoticeUI';
import type { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { HtmlLabel } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';

const MS_PER_PIXEL = 9;
/** Below the shops, above the icons, and no further than to the guest. */
const PLACE = { x: 12, y: -46 };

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
    const city = ViewMgr.it.getMediator(ViewMgr.it.home)?.ui as MainCityViewUI | undefined;
    if (!city || RollNotice.band || GuideNewProxy.re.lesson || !RollNotice.waiting.length) return;
    RollNotice.band = city.boxLow.addChild(Object.assign(new RollNotice(), { ...PLACE, mouseEnabled: false }));
    RollNotice.band.run(RollNotice.waiting.shift()!);
  }

  private run(innerHTML: string) {
    const { boxText } = this;
    const label = Object.assign(new HtmlLabel(), { style: 'toast', wrap: false, height: 42, innerHTML });
    label.x = boxText.width;
    boxText.addChild(label);
    // For whoever looks away meanwhile it waits.
    this.timer.frameLoop(elapsed => {
      label.x -= elapsed / MS_PER_PIXEL;
      if (label.x > -label.width) return;
      this.destroy();
      RollNotice.next();
    });
  }

  override destroy() {
    if (RollNotice.band === this) RollNotice.band = null;
    super.destroy();
  }
}
