import type { net } from '@gen/net';
import type { ManorAreaRef } from '@gen/refs';
import { Box, Image } from '@/qj/engine';
import { ManorAreaUnlockTips } from './ManorAreaUnlockTips';
import { areaCorner, CELL, cellCorner, MARGIN } from './manorMap';
import { AREA_CELLS, drawingOrder, footprint } from './manorRules';

/** The picture of a floor, and where its back corner lies in it. */
const FLOOR = { width: 744, height: 476 };
const FLOOR_CORNER = { x: 372, y: 84 };
const WRONG = '#FF9C9C';

/** One area of the estate with all that stands in it. */
export class ManorArea extends Box {
  private readonly floor = new Image();
  private readonly pieces = new Box();
  private readonly tips = new ManorAreaUnlockTips();

  constructor(readonly ref: ManorAreaRef) {
    super();
    const { x, y } = areaCorner(ref);
    this.position.set(x, y);
    Object.assign(this.floor, FLOOR, { skin: `ui/manor/${ref.floor}.png` });
    this.floor.position.set(-FLOOR_CORNER.x, -FLOOR_CORNER.y);
    this.tips.position.set(-this.tips.width / 2, (AREA_CELLS * CELL.height * 2 - this.tips.height) / 2);
    this.addChild(this.floor, this.pieces, this.tips);
  }

  lock(locked: boolean, showsLock = true) {
    // Nobody has built here yet.
    this.floor.visible = !locked;
    this.tips.visible = locked && showsLock;
    if (this.tips.visible) this.tips.setData(this.ref);
  }

  /** The piece that is being placed is never hidden; it shows whether it fits where it is. */
  draw(furniture: net.ICmdManorFurniture[], moving?: net.ICmdManorFurniture, fits = true) {
    for (const old of this.pieces.removeChildren()) old.destroy();
    for (const piece of drawingOrder(furniture)) this.pieces.addChild(pictureOf(piece));
    if (moving) this.pieces.addChild(pictureOf(moving, !fits));
  }
}

function pictureOf(piece: net.ICmdManorFurniture, wrong = false) {
  const picture = new Image();
  picture.skin = `manor/${piece.refId}`;
  if (wrong) picture.color = WRONG;
  const { width, depth } = footprint(piece);
  const corner = cellCorner(piece);
  const left = corner.x - depth * CELL.width - MARGIN;
  picture.y = corner.y + (width + depth) * CELL.height + MARGIN - picture.height;
  picture.x = piece.flip ? left + picture.width : left;
  if (piece.flip) picture.scale.x = -1;
  return picture;
}
