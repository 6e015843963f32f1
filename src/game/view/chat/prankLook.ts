import type { ChatHeadItem } from './ChatHeadItem';

/** The picture of a head within its frame. */
const HEAD = { x: 64, y: 63, half: 54, frame: 128 };

/** What some pranks do to the head itself. */
const HEADS: Record<string, { angle?: number; width?: number; up?: number; gray?: boolean }> = {
  turned: { angle: 180 },
  tilted: { angle: 16 },
  wide: { width: 1.3 },
  raised: { up: 14 },
  stone: { gray: true },
};

/** Draws the prank that is played on who speaks, or him as he is. */
export function drawPrank({ prank, viewHead, imgPrank }: ChatHeadItem, isOwn: boolean) {
  const { angle = 0, width = 1, up = 0, gray = false } = HEADS[prank?.head ?? ''] ?? {};
  const { imgHead } = viewHead;
  imgHead.pivot.set(HEAD.half, HEAD.half);
  imgHead.scale.x = width;
  Object.assign(imgHead, { x: HEAD.x, y: HEAD.y - up, angle, gray });
  imgPrank.visible = !!prank?.spot;
  if (!prank?.spot) return;
  const [x = 0, y = 0, size = 0] = prank.spot.split(',').map(Number);
  imgPrank.skin = `ui/item/${prank.icon}.png`;
  // What stands at a side stands at that of the words.
  const middle = isOwn ? HEAD.frame - x : x;
  Object.assign(imgPrank, { x: middle - size / 2, y: y - size / 2, width: size, height: size });
}
