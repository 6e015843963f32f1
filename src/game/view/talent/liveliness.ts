/*
 * Small movements for figures and speech bubbles, run by their own timers and by tweens. When
 * `wantsStillness` holds, the motion is left out, but text and visibility still change.
 */
import { Ease, Image, type Label, Tween, type UIComponent, wantsStillness } from '@/qj/engine';

const BREATH_MS = 2600;
const BREATH = 0.008;
const HOP = 14;
const HOP_MS = 130;
const SPEECH_MS = 260;
const UTTERED_MS = 5000;
const SPARKS = 12;
const SPARK_EVERY = 40;
const SPARK_MS = 900;

/** A figure breathes: it grows by next to nothing, from the feet up. */
export function breathe(figure: Image) {
  if (wantsStillness()) return;
  // Pivot and `y` move by the same height, which leaves the figure in place but standing on its
  // feet. A second call would shift it again, and the height must be known by now.
  figure.pivot.y = figure.height;
  figure.y += figure.height;
  let time = 0;
  figure.timer.frameLoop(elapsed => {
    time += elapsed;
    // The factor goes from 1 to 1.008 at 1300 ms and is back at 1 after 2600 ms.
    figure.scale.y = 1 + (BREATH * (1 - Math.cos((time / BREATH_MS) * 2 * Math.PI))) / 2;
  });
}

/** And jumps for joy, among sparks. */
export function hop(figure: Image) {
  if (wantsStillness()) return;
  for (let i = 0; i < SPARKS; i++) figure.timer.once(i * SPARK_EVERY, () => rise(figure, i));
  Tween.hop(figure, HOP, HOP_MS);
}

export function speak(bubble: UIComponent, label: Label, text: string) {
  label.text = text;
  if (wantsStillness()) return;
  bubble.scale.set(0.8);
  Tween.to(bubble.scale, { x: 1, y: 1 }, SPEECH_MS, Ease.backOut);
}

/** The same for a bubble that comes and goes with what is said. */
export function utter(bubble: UIComponent, label: Label, text: string) {
  bubble.visible = true;
  speak(bubble, label, text);
  // The last timeout would hide the new words too early, so the five seconds start over.
  bubble.timer.clearAll();
  bubble.timer.once(UTTERED_MS, () => {
    bubble.visible = false;
  });
}

function rise(figure: Image, i: number) {
  const size = 24 + (i % 3) * 12;
  // Steps of 5 round 12 reach each column once, in the order 0, 5, 10, 3, 8, so sparks that follow
  // each other rise apart.
  const x = ((i * 5) % SPARKS) * (figure.width / SPARKS);
  const spark = Object.assign(new Image(), { skin: 'spark', width: size, height: size, x, y: figure.height * 0.9 });
  figure.addChild(spark);
  const away = { y: figure.height * (0.2 + (i % 4) * 0.1), alpha: 0 };
  Tween.to(spark, away, SPARK_MS, Ease.quadOut, () => spark.destroy());
}
