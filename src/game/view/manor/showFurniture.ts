/*
 * Scales and centres a picture by the cells and height of the furniture, not by the size of the
 * image.
 */
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import type { Image } from '@/qj/engine';
import { CELL, MARGIN } from './manorMap';

/** Puts a furniture's picture into the middle of a frame, as large as fits. */
export function showFurniture(image: Image, refId: number, frame: { width: number; height: number }) {
  const { width, depth, height } = ManorFurnitureRefMgr.it.getRef(refId)!;
  // A piece of 2 by 1 cells is 3 * 44 = 132 wide.
  const across = (width + depth) * CELL.width;
  const down = (width + depth) * CELL.height + height;
  // The 1 keeps small pieces from being enlarged.
  const scale = Math.min(frame.width / across, frame.height / down, 1);
  image.skin = `manor/${refId}`;
  image.scale.set(scale);
  image.x = (frame.width - image.width * scale) / 2;
  image.y = (frame.height + down * scale) / 2 + (MARGIN - image.height) * scale;
}
