import { Box, Image } from '@/qj/engine';

const SKY = { width: 1000, height: 1010 };

/** The sky over a soulmate's gardens. It fills its place, whatever the screen's shape. */
export class HoneySky extends Box {
  private readonly image = this.addChild(new Image());

  set soulmate(refId: number) {
    this.image.skin = `ui/soulmateHoney/sky-${refId}.png`;
  }

  protected override resized() {
    super.resized();
    const { width, height, image } = this;
    const scale = Math.max(width / SKY.width, height / SKY.height);
    const size = { width: SKY.width * scale, height: SKY.height * scale };
    // The first size comes while the box is made.
    if (image) Object.assign(image, size, { x: (width - size.width) / 2, y: height - size.height });
  }
}
