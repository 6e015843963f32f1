import { Box, Image, Res } from '@/qj/engine';
import { facePicture, figurePicture } from '../plotPictures';

const WIDTH = 672;
/** Where the face is in the figure, as the pictures are cut; somebody small has it lower. */
const FACE = { x: 168, y: 120, width: 336, height: 637.5 };
/** Of the light that falls on who listens. */
const SHADE = [0xca, 0xb6, 0xcc];

/** Somebody in front of the player, with a face for each mood. */
export class PlotFigure extends Box {
  static readonly HEIGHT = 930;

  isRight = false;
  private readonly body = new Image();
  private readonly face = new Image();
  private shaded = 0;

  constructor(readonly icon: string) {
    super();
    this.width = WIDTH;
    this.height = PlotFigure.HEIGHT;
    this.origin.set(WIDTH / 2, PlotFigure.HEIGHT);
    this.addChild(Object.assign(this.body, { skin: figurePicture(icon), width: WIDTH, height: PlotFigure.HEIGHT }));
    this.addChild(Object.assign(this.face, FACE));
    this.appear();
  }

  /** No face without its head, on a slow line. */
  private async appear() {
    const picture = figurePicture(this.icon);
    this.visible = false;
    await Res.loadSkin(picture).then(
      () => Res.releaseSkin(picture),
      () => {},
    );
    if (!this.destroyed) this.visible = true;
  }

  set mood(mood: string) {
    const face = facePicture(this.icon, mood);
    this.face.skin = Res.has(face) ? face : '';
  }

  /** From 0, in the light, to 1. */
  get shade() {
    return this.shaded;
  }
  set shade(value: number) {
    this.shaded = value;
    const color = SHADE.map(light => Math.round(255 - (255 - light) * value).toString(16)).join('');
    this.body.color = this.face.color = `#${color}`;
  }
}
