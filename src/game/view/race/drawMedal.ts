/*
 * Shows a medal for ranks 1 to 3 and restyles the rank label; rank 0 or less gets none.
 */
import type { Image, Label } from '@/qj/engine';

const MEDALS = 3;

/** The first three places stand on medals. */
export function drawMedal({ imgMedal, lbRank }: { imgMedal: Image; lbRank: Label }, rank: number) {
  const hasMedal = rank > 0 && rank <= MEDALS;
  imgMedal.visible = hasMedal;
  if (hasMedal) imgMedal.skin = `activity/medal-${rank}`;
  lbRank.style = hasMedal ? 'itemCount' : 'rowTitle';
}
