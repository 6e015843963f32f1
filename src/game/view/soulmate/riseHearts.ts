/*
 * Lets nine hearts rise from a node, each destroyed after its flight, unless stillness is wanted.
 */
import { Ease, Image, Tween, type UIComponent, wantsStillness } from '@/qj/engine';

const COUNT = 9;
const EVERY_MS = 70;
const RISE_MS = 1100;

/** Hearts rise from somebody's chest. */
export function riseHearts(node: UIComponent) {
  if (wantsStillness()) return;
  for (let i = 0; i < COUNT; i++) node.timer.once(i * EVERY_MS, () => rise(node, i));
}

function rise(node: UIComponent, i: number) {
  const size = 34 + (i % 3) * 14;
  // The steps run 0, 4, 8, 3, 7, 2, 6, 1, 5, so each heart has its own column and followers start
  // apart.
  const x = node.width * (0.28 + ((i * 4) % COUNT) * 0.05);
  const heart = Object.assign(new Image(), {
    skin: 'icon/pink-heart',
    width: size,
    height: size,
    x,
    y: node.height * 0.45,
  });
  node.addChild(heart);
  const away = { y: node.height * (0.02 + (i % 4) * 0.05), alpha: 0 };
  Tween.to(heart, away, RISE_MS, Ease.quadOut, () => heart.destroy());
}
