import { Box, Ease, Image, Stage, Tween, wantsStillness } from '@/qj/engine';
import { DressModel } from '../DressModel';

interface Scenery {
  width: number;
  height: number;
  /** Where the model stands, and how large. */
  feet: { x: number; y: number };
  scale: number;
}

/** So far down from the phone's camera a screen has its title. */
const TITLE = 120;
const SPARKS = 5;
const SPARK_MS = 420;
const BREATH_MS = 1500;
const BREATH = 0.006;

/** Somebody dressed, in front of a picture. */
export class ModelStage extends Box {
  private readonly back = this.addChild(new Image());
  /** Its origin are the soles, so that it grows from the floor. */
  private readonly figure = this.addChild(new Box());
  /** Breathes and pops, whatever size the stage gives the figure meanwhile. */
  private readonly body = this.figure.addChild(new Box());
  private readonly model = this.body.addChild(new DressModel());
  private breathes = false;
  private covered = TITLE;

  constructor(private readonly scenery: Scenery) {
    super();
    this.model.position.set(-DressModel.WIDTH / 2, -DressModel.FEET);
  }

  set picture(skin: string) {
    this.back.skin = skin;
  }

  /** What lies over the picture reaches so far down from the phone's camera: the highest hat stays below it. */
  set ceiling(value: number) {
    this.covered = value;
    this.arrange();
  }

  /** The picture covers the node, whatever its shape; the floor is always to be seen. */
  protected override resized() {
    super.resized();
    if (this.scenery && this.hasWidth && this.hasHeight) this.arrange();
  }

  private arrange() {
    const { width, height, feet } = this.scenery;
    const scale = Math.max(this.width / width, this.height / height, 1);
    this.back.width = width * scale;
    this.back.height = height * scale;
    this.back.x = (this.width - width * scale) / 2;
    this.back.y = this.height - height * scale;
    this.figure.position.set(this.back.x + feet.x * scale, this.back.y + feet.y * scale);
    const free = this.y + this.figure.y - Stage.it.topHeight - this.covered;
    const most = free / (DressModel.FEET * (1 + BREATH));
    this.figure.scale.set(Math.min(this.scenery.scale * Math.max(this.height / height, 1), most));
  }

  /** Changes the clothes; `lively` shows it. */
  async wear(look: readonly number[], lively = false) {
    const isThere = await this.model.wear(look);
    if (!isThere || wantsStillness()) return;
    if (!this.breathes) this.breathe();
    if (lively) this.pop();
  }

  private pop() {
    const { scale } = this.body;
    scale.x = 0.97;
    Tween.to(scale, { x: 1.02 }, 130, Ease.quadOut, () => Tween.to(scale, { x: 1 }, 90));
    for (let i = 0; i < SPARKS; i++) {
      const spark = this.addChild(new Image());
      spark.skin = 'spark';
      const angle = ((i + Math.random() * 0.6) / SPARKS) * 2 * Math.PI;
      const [x, y] = [this.figure.x - 20, this.figure.y - 400];
      spark.position.set(x + Math.cos(angle) * 70, y + Math.sin(angle) * 130);
      spark.scale.set(0.35);
      const to = { x: x + Math.cos(angle) * 190, y: y + Math.sin(angle) * 290, alpha: 0 };
      Tween.to(spark, to, SPARK_MS, Ease.quadOut, () => spark.destroy());
    }
  }

  private breathe() {
    this.breathes = true;
    const turn = (breath: number) => {
      if (this.destroyed) return;
      Tween.to(this.body.scale, { y: 1 + breath }, BREATH_MS, Ease.quadInOut, () => turn(BREATH - breath));
    };
    turn(BREATH);
  }
}
