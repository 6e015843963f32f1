import { Box, Image } from '@/qj/engine';

const SIZE = { width: 750, height: 720 };

/** The hill on which the spokesman stands, under the stars. All of it grows with the screen. */
export class SpokesmanStage extends Box {
  private readonly hill = this.addChild(Object.assign(new Box(), SIZE));
  readonly model = Object.assign(new Box(), { x: 195, y: 110, width: 360, height: 560 });

  constructor() {
    super();
    const scene = Object.assign(new Image(), {
      skin: 'ui/activity/starry/scene.png',
      x: -187,
      width: 1125,
      height: 720,
    });
    const podium = Object.assign(new Image(), { skin: 'ui/activity/podium.png', x: 105, y: 560, width: 540 });
    this.hill.addChild(scene, podium, this.model);
  }

  protected override resized() {
    super.resized();
    const { width, height, hill } = this;
    // The first size comes while the box is made.
    if (!hill) return;
    hill.scale.set(height / SIZE.height);
    hill.x = (width - SIZE.width * hill.scale.x) / 2;
  }
}
