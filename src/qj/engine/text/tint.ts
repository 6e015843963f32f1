import { recall } from '@/qj/util/recall';

/** How much green and blue there is to the red of a warm grey. */
export const GRAY = { green: 0.945, blue: 0.88 };

const tints = new Map<string, number>();

/** "#RRGGBB" or "#RGB" in the renderer's order of channels, or its grey. */
export function tintOf(color: string, gray = false) {
  const key = gray ? `gray${color}` : color;
  return recall(tints, key, () => parse(color, gray));
}

function parse(color: string, gray: boolean) {
  const hex = color.length === 4 ? color.replace(/[\da-f]/gi, digit => digit + digit) : color;
  const rgb = Number.parseInt(hex.slice(1, 7), 16) || 0;
  const [red, green, blue] = [rgb >> 16, (rgb >> 8) & 255, rgb & 255] as const;
  const light = red * 0.3 + green * 0.59 + blue * 0.11;
  if (gray) return ((light * GRAY.blue) << 16) | ((light * GRAY.green) << 8) | light;
  return (blue << 16) | (green << 8) | red;
}
