import { Box, Image, wantsStillness } from '@/qj/engine';

/** The picture of a room, and where soles stand in it. */
const ROOM = { width: 750, height: 900 };
const FLOOR = 800;
const FIGURE = { width: 258, height: 720 };
const STYLES = ['apricot', 'blossom', 'mint', 'starlight'];
const BREATH_MS = 3000;
const BREATH = 0.008;

/** A player at home, as large as the box allows. */
export class PlayerRoom extends Box {
  private readonly room = this.addChild(Object.assign(new Image(), ROOM));
  private readonly figure = this.addChild(Object.assign(new Image(), FIGURE));
  private time = 0;

  /** Everybody keeps his room. */
  static picture(playerId: number) {
    return `ui/player/room/${STYLES[playerId % STYLES.length]}.png`;
  }

  constructor() {
    super();
    this.mouseEnabled = false;
    if (!wantsStillness()) this.timer.frameLoop(elapsed => this.breathe(elapsed));
  }

  show(playerId: number, figure: string) {
    this.room.skin = PlayerRoom.picture(playerId);
    this.figure.skin = figure;
    this.arrange();
  }

  private breathe(elapsed: number) {
    this.time += elapsed;
    this.figure.scale.y =
      this.figure.scale.x * (1 + (BREATH * (1 + Math.sin((this.time / BREATH_MS) * 2 * Math.PI))) / 2);
    this.stand();
  }

  private get size() {
    return Math.max(this.width / ROOM.width, this.height / ROOM.height);
  }

  private stand() {
    this.figure.y = this.height - (ROOM.height - FLOOR) * this.size - FIGURE.height * this.figure.scale.y;
  }

  private arrange() {
    const { width, height, room, figure, size } = this;
    room.scale.set(size);
    room.x = (width - ROOM.width * size) / 2;
    room.y = height - ROOM.height * size;
    figure.x = (width - FIGURE.width) / 2;
    this.stand();
  }

  protected override resized() {
    super.resized();
    // The first size is set while the base class is still being made.
    if (this.figure) this.arrange();
  }
}
