/*
 * Stacks a soulmate between the back and front of his room and scales it all to the stage. Places
 * are given in the picture's own 1000 by 1334, so a resize changes just the scale and x of the
 * box.
 */
import { Box, Image, Stage } from '@/qj/engine';
import { SoulmateFigure } from './SoulmateFigure';

const SIZE = { width: 1000, height: 1334 };
/** Where his canvas begins. */
const MAN = { x: 128, y: 150 };

/** Where each puts what he was given last. */
const TABLES: Record<number, [x: number, y: number]> = { 1: [512, 782], 2: [176, 742], 3: [566, 790], 4: [500, 782] };
const GIFT = 84;

/** A soulmate where he works, as high as the stage. */
export class SoulmatePlace extends Box {
  readonly man = new SoulmateFigure();
  private readonly back = Object.assign(new Image(), SIZE);
  private readonly front = Object.assign(new Image(), SIZE);

  readonly gift = new Image();

  constructor() {
    super();
    this.man.position.set(MAN.x, MAN.y);
    Object.assign(this.gift, { width: GIFT, height: GIFT });
    // The order is the depth: the front covers the man, and the gift lies on top.
    this.addChild(this.back, this.man, this.front, this.gift);
    this.fit();
  }

  show(soulmateRefId: number, clothingRefId: number) {
    this.back.skin = `ui/soulmate/place/${soulmateRefId}-back.png`;
    this.front.skin = `ui/soulmate/place/${soulmateRefId}-front.png`;
    this.man.show(soulmateRefId, clothingRefId);
    this.gift.position.set(...TABLES[soulmateRefId]!);
  }

  override stageResized() {
    super.stageResized();
    this.fit();
  }

  private fit() {
    const scale = (Stage.it.height + Stage.it.bottomHeight) / SIZE.height;
    this.scale.set(scale);
    // Keeps the middle of the picture at x 375: at scale 1 it begins at 375 - 500 = -125.
    this.x = 375 - (SIZE.width / 2) * scale;
  }
}
