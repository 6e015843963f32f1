import type { Image } from './Image';
import type { Container } from './pixi';

/** So much later comes what nobody sees yet. */
const LATER_MS = 2000;

let asking: Image[] = [];

/** Asks for an image's picture. Many a screen has parts that it hides at first: theirs would hold up what is seen. */
export function bringSoon(image: Image) {
  // Only when all of its screen is made is it known what is hidden.
  if (!asking.length) queueMicrotask(ask);
  asking.push(image);
}

function ask() {
  const hidden: Image[] = [];
  for (const image of asking) {
    if (isShown(image)) image.bring();
    else hidden.push(image);
  }
  asking = [];
  const bringRest = () => {
    for (const image of hidden) image.bring();
  };
  if (hidden.length) setTimeout(bringRest, LATER_MS);
}

function isShown(node: Container | null) {
  for (let at = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
