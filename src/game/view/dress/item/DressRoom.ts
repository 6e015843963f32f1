/*
 * Gives ModelStage the measures of the room and turns a background id into the picture behind the
 * model.
 */
import { ClothingBmgRefMgr } from '@/data/ref/ClothingBmgRefMgr';
import { ModelStage } from './ModelStage';

/**
 * An id without a row falls back to the first row, so the table must hold at least one.
 */
export const roomPicture = (refId: number) =>
  `ui/dress/room/${(ClothingBmgRefMgr.it.getRef(refId) ?? ClothingBmgRefMgr.it.getRefs()[0]!).picture}.png`;

/** The room in which the player looks at himself. */
export class DressRoom extends ModelStage {
  constructor() {
    super({ width: 750, height: 900, feet: { x: 375, y: 826 }, scale: 0.735 });
  }

  set background(refId: number) {
    this.picture = roomPicture(refId);
  }
}
