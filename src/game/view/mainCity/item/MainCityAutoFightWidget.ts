/*
 * Shows a tag in the city while the automatic fight runs or has news, and leads to the matching
 * screen. It draws once when built and again on each `MAINLINE_AUTO` until it is destroyed.
 * Drawing and clicking both ask the manager afresh, so no state is kept here.
 */
import { MainCityAutoFightWidgetUI } from '@gen/ui/mainCity/item/MainCityAutoFightWidgetUI';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import type { MainLineAutoFightMgr } from '@/game/view/mainline/MainLineAutoFightMgr';
import { EventCenter } from '@/qj/facade/EventCenter';
import { wish } from '@/qj/util/wish';

/** The automatic fight; it comes into being with its first run. */
const autoFight = () => (globalThis as { MainLineAutoFightMgr?: typeof MainLineAutoFightMgr }).MainLineAutoFightMgr?.it;

/** That somebody travels by himself, and that he is back. */
export class MainCityAutoFightWidget extends MainCityAutoFightWidgetUI {
  constructor() {
    super();
    this.onClick(() => wish(() => this.open()));
    EventCenter.ED.on(NotifyName.MAINLINE_AUTO, this, this.draw);
    this.draw();
  }

  override destroy() {
    EventCenter.ED.off(NotifyName.MAINLINE_AUTO, this, this.draw);
    super.destroy();
  }

  private draw() {
    // Before the first run there is no manager: both are false and the tag is hidden. Running wins
    // over news when both are true.
    const { isRunning = false, hasNews = false } = autoFight() ?? {};
    this.visible = isRunning || hasNews;
    this.imgTag.skin = isRunning ? 'tag-green' : 'tag-gold';
    this.lbState.text = isRunning ? '自动中' : '有收获';
  }

  private open() {
    // Asked at the click, not taken from the last drawing.
    if (autoFight()?.isRunning) {
      return openView(async () => (await import('@/game/view/mainline/MainLineAutoView')).MainLineAutoView);
    }
    return openView(
      async () => (await import('@/game/view/mainline/MainLineAutoFightAwardView')).MainLineAutoFightAwardView,
    );
  }
}
