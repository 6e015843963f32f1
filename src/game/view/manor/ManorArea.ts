import type { net } from '@gen/net';
import type { ManorAreaRef } from '@gen/refs';
import { Box, Image } from '@/qj/engine';
import { ManorAreaUnlockTips } from './ManorAreaUnlockTips';
import { areaCorner, CELL, cellAt, cellCorner, isCell, MARGIN } from './manorMap';
import { drawingOrder, footprint } from './manorRules';

/** The picture of a floor, and where its back corner lies in it. */
const FLOOR = { width: 744, height: 476 };
const FLOOR_CORNER = { x: 372, y: 84 };
const WRONG = '#FF9C9C';
/** The sign before a closed area hides little of it: its size, and where its middle is. */
const SIGN = { scale: 1.4, y: 288 };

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
    const { width, height } = this.tips;
    this.tips.scale.set(SIGN.scale);
    this.tips.position.set((-width / 2) * SIGN.scale, SIGN.y - (height / 2) * SIGN.scale);
    this.addChild(this.floor, this.pieces, this.tips);
  }

  lock(locked: boolean, showsLock = true) {
    this.floor.skin = `ui/manor/${this.ref.floor}${locked ? '-closed' : ''}.png`;
    this.tips.visible = locked && showsLock;
    if (this.tips.visible) this.tips.setData(this.ref);
  }

  /** Whether a point means this area: its ground, or its sign. */
  covers({ x, y }: { x: number; y: number }) {
    const { tips } = this;
    const [across, down] = [(tips.width / 2) * SIGN.scale, (tips.height / 2) * SIGN.scale];
    return isCell(cellAt({ x, y })) || (tips.visible && Math.abs(x) < across && Math.abs(y - SIGN.y) < down);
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
