import { HtmlLabel } from './HtmlLabel';
import { Label } from './Label';
import { restingPlace } from './pressing';
import { UIComponent } from './UIComponent';

/** Larger nodes are no buttons: their texts may change as they like. */
const HIGHEST = 160;
/** A price may stand so far above its button. */
const PRICE_ABOVE = 100;

/** What a button says: its own words, and the price over or above it. */
export function wordsOf(button: UIComponent) {
  if (button.height > HIGHEST) return '';
  const beside = button.parent?.children.filter(node => node !== button && tellsPrice(node as UIComponent, button));
  return [button, ...(beside ?? [])].map(readTexts).join(' ');
}

function tellsPrice(node: UIComponent, button: UIComponent) {
  if (!(node instanceof UIComponent) || !node.visible || node.clickHandler) return false;
  const { width, height } = button;
  const { x, y } = restingPlace(button);
  const isInColumn = node.x < x + width && node.x + node.width > x;
  return isInColumn && node.height < PRICE_ABOVE && node.y < y + height && node.y + node.height > y - PRICE_ABOVE;
}

function readTexts(node: object): string {
  if (!(node instanceof UIComponent) || !node.visible) return '';
  if (node instanceof Label) return node.text;
  if (node instanceof HtmlLabel) return node.innerHTML;
  return node.children.map(readTexts).join('');
}

/** Whoever taps on and on wants the next step, too, though it costs a little more. */
export const meansSame = (before: string, now: string) =>
  before === now || (before.replace(/\d/g, '') === now.replace(/\d/g, '') && figure(now) <= 2 * figure(before));

const figure = (text: string) => Number(text.replace(/\D/g, ''));
