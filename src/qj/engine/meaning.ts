import { HtmlLabel } from './HtmlLabel';
import { Label } from './Label';
import { restingPlace } from './pressing';
import { UIComponent } from './UIComponent';

/** Larger nodes are no buttons: their texts may change as they like. */
const HIGHEST = 160;
const HIGHEST_PRICE = 100;
/** Larger views are screens and their pages. */
const HIGHEST_ROW = 240;
/** A price may stand so far above its button; an arrow or a cross has none. */
const PRICE_ABOVE = 100;
const NUMBERS = /\d[\d,]*(\.\d+)?/g;

/** What a button says: its own words, and the price over or above it. */
export function wordsOf(button: UIComponent) {
  if (button.height > HIGHEST) return '';
  const own = readTexts(button);
  const above = own ? PRICE_ABOVE : 0;
  const beside = button.parent?.children.filter(node => node !== button && tellsPrice(node, button, above)) ?? [];
  return [own, ...beside.map(readTexts)].join(' ');
}

/** What the row says in which a button stands: who or what is meant by it. */
export function rowWords(path: UIComponent[]) {
  const row = path.find(node => node.isView);
  return row && row.height <= HIGHEST_ROW ? readTexts(row) : '';
}

function tellsPrice(node: object, button: UIComponent, above: number) {
  if (!(node instanceof UIComponent) || !node.visible || node.clickHandler) return false;
  const { width, height } = button;
  const { x, y } = restingPlace(button);
  const isInColumn = node.x < x + width && node.x + node.width > x;
  return isInColumn && node.height < HIGHEST_PRICE && node.y < y + height && node.y + node.height > y - above;
}

function readTexts(node: object): string {
  if (!(node instanceof UIComponent) || !node.visible) return '';
  if (node instanceof Label) return node.text;
  if (node instanceof HtmlLabel) return node.innerHTML;
  return node.children.map(readTexts).join('');
}

/** Whoever taps on and on wants the next step, too, though it costs a little more. */
export function meansSame(before: string, now: string) {
  if (before === now) return true;
  const old = figures(before);
  return (
    before.replace(NUMBERS, '') === now.replace(NUMBERS, '') && figures(now).every((one, i) => one <= 2 * old[i]! + 1)
  );
}

const figures = (text: string) => (text.match(NUMBERS) ?? []).map(figure => Number(figure.replaceAll(',', '')));
