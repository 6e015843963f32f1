/*
 * Draws the short-lived things over a battle: flying goods, stars, numbers, words and speech
 * bubbles. Each function adds its nodes to the given layer, animates them and destroys them at the
 * end, so callers keep nothing. Labels and bubbles are held within the width of the layer's
 * parent, which therefore must be on a parent already. Times are divided by the speed handed in;
 * throwGoods() gets its time ready divided.
 */
import { MathUtil } from '@/data/MathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { type Box, Ease, Image, Label, Stage, Tween } from '@/qj/engine';

interface Point {
  x: number;
  y: number;
}

/** What each trade throws. */
const GOODS = [
  'fight/coupon',
  'fight/bun',
  'icon/shortcake',
  'icon/bouquet',
  'fight/silk',
  'icon/books',
  'icon/hot-beverage',
  'icon/gem-stone',
  'icon/clapper-board',
];
const THING = 88;
const TRAIL = { width: 44, height: 200 };
const IMPACT = 230;
const EDGE = 8;
/** The names of both sides end here. */
const HEADER = 130;
const SMALL = 0.66;
const SPEECH = 1300;

/**
 * An unknown talent counts as trade 0, and a trade beyond the list falls back to the first thing
 * as well.
 */
export const goodsOf = (talentRefId: number) =>
  GOODS[TalentRefMgr.it.getTalentRefById(talentRefId)?.trade ?? 0] ?? GOODS[0]!;

/** Something flies from one to the other, light behind it. */
export function throwGoods(air: Box, skin: string, from: Point, to: Point, ms: number) {
  const thing = Object.assign(new Image(), { skin, width: THING, height: THING, ...from });
  thing.pivot.set(THING / 2, THING / 2);
  thing.scale.set(0.6);
  const trail = Object.assign(new Image(), { skin: 'fight/trail', ...TRAIL, ...from });
  trail.pivot.set(TRAIL.width / 2, TRAIL.height);
  // The picture hangs by the middle of its lower edge and is turned to lie behind the flight: for
  // a target straight above, the angle is half a turn, and the light points down.
  trail.rotation = Math.atan2(from.y - to.y, from.x - to.x) + Math.PI / 2;
  air.addChild(trail, thing);
  Tween.to(trail, { ...to }, ms, Ease.quadIn, () => trail.destroy());
  Tween.to(thing.scale, { x: 1.1, y: 1.1 }, ms);
  Tween.to(thing, { ...to, rotation: 5 }, ms, Ease.quadIn, () => {
    // The scale is tweened as an object of its own, so its tween is ended separately before the
    // thing goes.
    Tween.clear(thing.scale);
    thing.destroy();
  });
}

/** The star of a blow. */
export function showHit(air: Box, { x, y }: Point, heavy: boolean, speed: number) {
  const star = Object.assign(new Image(), { skin: 'fight/impact', width: IMPACT, height: IMPACT, x, y });
  star.pivot.set(IMPACT / 2, IMPACT / 2);
  star.scale.set(0.4);
  // At the bottom of the layer, so that numbers and bubbles stay readable above it.
  air.addChildAt(star, 0);
  const size = heavy ? 1.1 : 0.75;
  Tween.to(star.scale, { x: size, y: size }, 90 / speed);
  star.timer.once(90 / speed, () => Tween.to(star, { alpha: 0 }, 200 / speed, Ease.quadIn, () => star.destroy()));
}

/** Life lost or won, over somebody's head. */
export function showChange(air: Box, at: Point, change: number, isSmall: boolean, speed: number) {
  // The sign is written by hand and the number shortened without it. Zero would get a minus;
  // FightSquare doesn't ask for it.
  const label = put(
    air,
    at,
    `${change > 0 ? '+' : '-'}${MathUtil.brief(Math.abs(change))}`,
    change > 0 ? 'heal' : 'damage',
  );
  const size = isSmall ? SMALL : 1;
  // Starts 1.4 times as large and shrinks into place: a small one from 0.924 to 0.66.
  label.scale.set(size * 1.4);
  Tween.to(label.scale, { x: size, y: size }, 120 / speed);
  label.timer.once(120 / speed, () => rise(label, 500 / speed));
}

/** What has become of somebody. */
export function showWords(air: Box, at: Point, text: string, good: boolean, speed: number) {
  const label = put(air, at, text, good ? 'heal' : 'damage');
  label.fontSize = 30;
  label.timer.once(500 / speed, () => rise(label, 300 / speed));
}

const BUBBLE = { height: 80, padding: 26, tail: 49 };

/** What somebody says; the bubble's tail points at his head. */
export function showSpeech(air: Box, { x, y }: Point, text: string, speed: number) {
  const bubble = Object.assign(new Image(), { skin: 'bubble' });
  const label = Object.assign(new Label(), { style: 'rowTitle', fontSize: 23, text, x: BUBBLE.padding, height: 58 });
  // High up, the bubble stops below the names instead of covering them.
  const top = Math.max(y - BUBBLE.height, HEADER + Stage.it.topHeight);
  Object.assign(bubble, { width: label.width + BUBBLE.padding * 2, height: BUBBLE.height, y: top });
  const furthest = air.parent!.width - bubble.width - EDGE;
  // The tail sits 49 from the right end: for a head at 400 and a bubble of 200, x is 249. At the
  // edges the bubble stays inside and the tail no longer meets the head.
  bubble.x = Math.min(Math.max(x - bubble.width + BUBBLE.tail, EDGE), furthest);
  bubble.addChild(label);
  air.addChild(bubble);
  bubble.timer.once(SPEECH / speed, () => Tween.to(bubble, { alpha: 0 }, 160, Ease.quadIn, () => bubble.destroy()));
}

function put(air: Box, { x, y }: Point, text: string, style: string) {
  const label = air.addChild(Object.assign(new Label(), { style, text }));
  const half = label.width / 2;
  label.pivot.set(half, label.height / 2);
  // Kept 8 from either edge: a label 100 wide, wanted at x 20, is put at 58.
  label.position.set(Math.min(Math.max(x, half + EDGE), air.parent!.width - half - EDGE), y);
  return label;
}

function rise(label: Image | Label, ms: number) {
  Tween.to(label, { y: label.y - 50, alpha: 0 }, ms, Ease.quadIn, () => label.destroy());
}
