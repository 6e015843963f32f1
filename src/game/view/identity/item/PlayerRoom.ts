import { Box, Image, wantsStillness } from '@/qj/engine';

/** The picture of a room, and how far above its lower edge soles stand. */
const ROOM = { width: 750, height: 900 };
const FLOOR = 96;
/** Room above a head for the plate with the title. */
const ABOVE = 72;
const LARGEST = 0.78;
const MODEL = { width: 600, height: 1000 };
const BREATH_MS = 3000;
const BREATH = 0.008;
const STYLES = ['apricot', 'blossom', 'mint', 'starlight'];

/** A room with a place for the dressed model, as large as the box allows. */
export class PlayerRoom extends Box {
  /** For `DressHelper`. */
  readonly boxFemale = Object.assign(new Box(), MODEL);
  private readonly room = this.addChild(Object.assign(new Image(), ROOM));

  private time = 0;

  /** Everybody keeps his room. */
  static picture(playerId: number) {
    return `ui/player/room/${STYLES[playerId % STYLES.length]}.png`;
  }

  constructor() {
    super();
    this.mouseEnabled = false;
    this.addChild(this.boxFemale);
    this.arrange();
    if (!wantsStillness()) this.timer.frameLoop(elapsed => this.breathe(elapsed));
  }

  show(playerId: number) {
    this.room.skin = PlayerRoom.picture(playerId);
  }

  /** The soles stay where they are. */
  private breathe(elapsed: number) {
    this.time += elapsed;
    this.stand(1 + (BREATH / 2) * (1 + Math.sin((this.time / BREATH_MS) * 2 * Math.PI)));
  }

  private stand(stretch = 1) {
    const { boxFemale, width, height } = this;
    const size = Math.min((height - FLOOR - ABOVE) / MODEL.height, LARGEST);
    boxFemale.scale.set(size, size * stretch);
    boxFemale.x = (width - MODEL.width * size) / 2;
    boxFemale.y = height - FLOOR - MODEL.height * size * stretch;
  }

  private arrange() {
    const { width, height, room } = this;
    const size = Math.max(width / ROOM.width, height / ROOM.height);
    room.scale.set(size);
    room.x = (width - ROOM.width * size) / 2;
    room.y = height - ROOM.height * size;
    this.stand();
  }

  protected override resized() {
    super.resized();
    // The first size is set while the base class is still being made.
    if (this.room) this.arrange();
  }
}
