/*
 * A ring of pages, one for each announced activity, with a circle for each below. `page` is the
 * shared state: the timer and a released finger tween it, a dragging finger sets it directly, and
 * its setter places the items and lights the circles. `update` rebuilds everything but stays on
 * the activity that was showing.
 */
import { MainCityRollingWidgetUI } from '@gen/ui/mainCity/MainCityRollingWidgetUI';
import { eOpenRefId } from '@/data/constants';
import { cityBadge } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { ActivityListDialog } from '@/game/view/dynamicActivity/ActivityListDialog';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { Ease, type Finger, type TouchHandler, Tween } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { MainCityRollingCircleItem } from './item/MainCityRollingCircleItem';
import { MainCityRollingItem } from './item/MainCityRollingItem';
import { MainCityRollingProxy } from './MainCityRollingProxy';

const TURN_EVERY_MS = 4000;
const TURN_MS = 400;
/** How far a finger goes before it turns the pages, and the part of a page after which it has turned one. */
const START = 10;
const ENOUGH = 0.15;

/**
 * Brings a number into the ring, negative ones too: -1 of 5 gives 4. A count of 0 gives NaN, which
 * finds no item.
 */
const around = (index: number, count: number) => ((index % count) + count) % count;

/** Announces what runs, one after another in a ring. A finger turns it, a tap opens all of them. */
export class MainCityRollingWidget extends MainCityRollingWidgetUI implements TouchHandler {
  private activities: DynamicActivityVO[] = [];
  private items: MainCityRollingItem[] = [];
  private circles: MainCityRollingCircleItem[] = [];
  /**
   * May run past the last index, so that the turn from the last page to the first goes forward and
   * not back through all of them.
   */
  private at = 0;
  private grip = 0;

  override touchHandler = this;

  update() {
    const { rollingList } = MainCityRollingProxy.re;
    const { boxItems, boxCircles } = this;
    // Remembered by id and before the list is replaced, as the same activity may have another
    // index afterwards.
    const shown = this.activities[around(Math.round(this.page), this.activities.length)]?.activityId;
    this.activities = rollingList;
    for (const box of [boxItems, boxCircles]) for (const child of [...box.children]) child.destroy();
    this.visible = rollingList.length > 0;
    this.items = rollingList.map(() => boxItems.addChild(new MainCityRollingItem()));
    this.circles = rollingList.map(() => boxCircles.addChild(new MainCityRollingCircleItem()));
    boxCircles.visible = rollingList.length > 1;
    for (const [i, item] of this.items.entries()) item.setData(rollingList[i]!);
    // A turn still under way would go on writing its old target into `page`.
    Tween.clear(this);
    this.page = Math.max(
      rollingList.findIndex(({ activityId }) => activityId === shown),
      0,
    );
    this.wait();
    bindView(this, ActivityListDialog);
    RPMgr.setNode(this, cityBadge(eOpenRefId.activityPump));
  }

  /** Which page shows; between two of them a part of both. */
  get page() {
    return this.at;
  }
  set page(page: number) {
    this.at = page;
    const count = this.items.length;
    for (const [i, item] of this.items.entries()) {
      const way = around(i - page, count);
      // Takes the shorter way round: of 5 pages at page 0, item 4 has way 4, becomes -1 and waits
      // on the left.
      item.x = (way > count / 2 ? way - count : way) * this.width;
      // At page 0.4 of 5, item 0 has way 4.6, rounded 5; the remainder makes it 0, so its circle
      // stays lit.
      this.circles[i]!.isOn = Math.round(way) % count === 0;
    }
  }

  private wait() {
    this.timer.clear(this.turn);
    if (this.items.length > 1) this.timer.loop(TURN_EVERY_MS, this.turn);
  }

  private readonly turn = () => {
    if (this.displayed) this.turnTo(Math.round(this.page) + 1);
  };

  private turnTo(page: number) {
    Tween.to(this, { page }, TURN_MS, Ease.quadOut);
  }

  move(finger: Finger) {
    const way = finger.x - finger.startX;
    if (finger.owner === this) {
      this.page = this.grip - way / this.width;
      return;
    }
    // A single page doesn't turn, and a finger that goes more up or down than sideways isn't
    // claimed.
    if (this.items.length < 2 || Math.abs(way) < START || Math.abs(way) < Math.abs(finger.y - finger.startY)) return;
    if (!finger.claim(this)) return;
    Tween.clear(this);
    this.timer.clear(this.turn);
    // Adds the way already gone, so the page doesn't jump at the next move.
    this.grip = this.page + way / this.width;
  }

  up(finger: Finger) {
    if (finger.owner !== this) return;
    const way = (finger.startX - finger.x) / this.width;
    const start = Math.round(this.grip);
    // 0.1 of a page falls back, 0.2 turns one although it rounds to 0, and 1.6 turns two.
    this.turnTo(Math.abs(way) < ENOUGH ? start : start + Math.sign(way) * Math.max(Math.round(Math.abs(way)), 1));
    this.wait();
  }
}
