import { ItemCountChangedFlyItemUI } from '@gen/ui/common/item/ItemCountChangedFlyItemUI';
import { MathUtil } from '@/data/MathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Stage, Tween } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { TitleResInfoItem } from './item/TitleResInfoItem';

interface Point {
  x: number;
  y: number;
}

const GATHER_MS = 260;
const FLY_MS = 480;
const EVERY_MS = 80;
/** From one row to the next: beside each other long numbers would cover what comes after them. */
const ROW = 76;
/** An icon stands so far left of the middle that its number ends as far right of it. */
const ASIDE = 50;
const RISE = 90;
const RISE_MS = 900;

/** Lets an item fly over the screen, from where it came to where it is counted; if that is nowhere, it rises and fades. */
export function flyItem(itemRefId: number, count: number, start: Point, end?: Point, delay = 0, showCount = true) {
  const node = new ItemCountChangedFlyItemUI();
  node.imgItem.skin = new ItemVO(itemRefId).getItemIcon();
  node.lbCount.text = showCount ? `+${MathUtil.brief(count)}` : '';
  const half = node.width / 2;
  Object.assign(node, { x: start.x - half, y: start.y - half, alpha: 0, mouseEnabled: false });
  ViewMgr.it.layer(EQJWinType.tips).addChild(node);
  const rise = () => {
    // A number alone says nothing.
    if (node.imgItem.isComing) return node.timer.once(EVERY_MS, rise);
    Tween.to(node, { alpha: 1, y: node.y - 30 }, GATHER_MS, Ease.quadOut, () => {
      const away = end ? { x: end.x - half, y: end.y - half, alpha: 1 } : { x: node.x, y: node.y - RISE, alpha: 0 };
      Tween.to(node, away, end ? FLY_MS : RISE_MS, Ease.quadIn, () => node.destroy());
    });
  };
  node.timer.once(delay, rise);
}

/** Items that have a counter on the screen fly there. */
export function flyToCounters(items: readonly ItemVO[]) {
  flyAll(items.map(item => ({ item, end: counterOf(item) })).filter(({ end }) => end));
}

/** As above, and the others show what they are, too. */
export function showGain(items: readonly ItemVO[]) {
  flyAll(items.map(item => ({ item, end: counterOf(item) })));
}

export function counterOf({ itemRefId }: ItemVO) {
  const counter = [...TitleResInfoItem.all].find(({ dataSource, displayed }) => displayed && dataSource === itemRefId);
  return counter?.imgItem.toGlobal({ x: 27, y: 27 });
}

function flyAll(flights: { item: ItemVO; end?: Point }[]) {
  flights.forEach(({ item, end }, i) => {
    const y = Stage.it.height / 2 + (i - (flights.length - 1) / 2) * ROW;
    flyItem(item.itemRefId, item.count, { x: Stage.it.width / 2 - ASIDE, y }, end, i * EVERY_MS);
  });
}
