import { facePicture } from '@/game/view/plot/plotPictures';
import { Box, Image } from '@/qj/engine';

const SIZE = { width: 744, height: 1240 };
/** Where the face lies, as its pictures are cut. */
const FACE = { x: 233, y: 99, width: 278, height: 527 };
const MOOD_MS = 2600;

/** A soulmate in one of his clothes, with a face for each mood. */
export class SoulmateFigure extends Box {
  private readonly body = Object.assign(new Image(), SIZE);
  private readonly face = Object.assign(new Image(), FACE);
  private soulmateRefId = 0;

  constructor() {
    super();
    Object.assign(this, SIZE);
    this.addChild(this.body, this.face);
  }

  static pictureOf = (clothingRefId: number) => `ui/soulmate/clothes/${clothingRefId}.png`;
  /** From the waist up. */
  static halfOf = (clothingRefId: number) => `ui/soulmate/clothes/half/${clothingRefId}.png`;

  show(soulmateRefId: number, clothingRefId: number) {
    this.soulmateRefId = soulmateRefId;
    this.body.skin = SoulmateFigure.pictureOf(clothingRefId);
  }

  /** For a moment, then he looks as ever. */
  feel(mood: string) {
    this.face.skin = facePicture(`${this.soulmateRefId}`, mood);
    this.timer.clear(this.calmDown);
    this.timer.once(MOOD_MS, this.calmDown);
  }

  private readonly calmDown = () => {
    this.face.skin = '';
  };
}
