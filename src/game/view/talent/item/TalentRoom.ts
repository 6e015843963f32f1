import { Box, Image } from '@/qj/engine';

const ROOM = { width: 750, height: 800 };

export const roomOf = (trade: number) => `ui/talent/room/${trade}.png`;

/** The room of a trade. It fills its place, whatever the screen's shape, and keeps its floor. */
export class TalentRoom extends Box {
  private readonly image = this.addChild(new Image());

  set trade(trade: number) {
    this.image.skin = roomOf(trade);
  }

  protected override resized() {
    super.resized();
    const { width, height, image } = this;
    const scale = Math.max(width / ROOM.width, height / ROOM.height);
    const size = { width: ROOM.width * scale, height: ROOM.height * scale };
    // The first size comes while the box is made.
    if (image) Object.assign(image, size, { x: (width - size.width) / 2, y: height - size.height });
  }
}
