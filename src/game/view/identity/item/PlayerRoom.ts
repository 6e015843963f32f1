import type { net } from '@gen/net';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { Box, Image, Label, Stage, wantsStillness } from '@/qj/engine';

/** The picture of a room, and how far above its lower edge soles stand. */
const ROOM = { width: 750, height: 900 };
const FLOOR = 96;
/** Room above a head for the plate with the title. */
const ABOVE = 72;
const LARGEST = 0.78;
const MODEL = { width: 600, height: 1000 };
const BREATH_MS = 3000;
const BREATH = 0.008;
/** The picture on the wall hangs here, but never behind what stands at the top of a screen. */
const FRAME = { x: 614, y: 144, width: 136, height: 190 };
const BELOW_TOP = 88;
const PORTRAIT = { x: 20, y: 52, width: 92, height: 118 };
const PLATE = { x: 2, y: 178, width: 130, height: 42 };
const STYLES = ['apricot', 'blossom', 'mint', 'starlight'];

/** A room with a place for the dressed model, as large as the box allows. */
export class PlayerRoom extends Box {
  /** For `DressHelper`. */
  readonly boxFemale = Object.assign(new Box(), MODEL);
  private readonly room = this.addChild(Object.assign(new Image(), ROOM));
  private readonly frame = this.addChild(Object.assign(new Image(), FRAME));

  private time = 0;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.addChild(this.boxFemale);
    this.arrange();
    if (!wantsStillness()) this.timer.frameLoop(elapsed => this.breathe(elapsed));
  }

  /** Everybody keeps his room. */
  show(playerId: number) {
    const room = `ui/player/room/${STYLES[playerId % STYLES.length]}`;
    this.room.skin = `${room}.png`;
    this.frame.skin = `${room}-frame.png`;
  }

  /** The favourite soulmate looks out of the frame on the wall. */
  hang({ soulmateRefId, clothingRefId }: Pick<net.CmdSoulmateInfo, 'soulmateRefId' | 'clothingRefId'>) {
    this.frame.removeChildren();
    const plate = Object.assign(new Image(), PLATE, { skin: 'plate' });
    const name = Object.assign(new Label(), { style: 'caption', width: PLATE.width, height: 38, align: 'center' });
    name.text = `知己 ${SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name}`;
    plate.addChild(name);
    const skin = `ui/soulmate/clothes/half/${clothingRefId}.png`;
    this.frame.addChild(Object.assign(new Image(), PORTRAIT, { skin }), plate);
  }

  /** The soles stay where they are. */
  private breathe(elapsed: number) {
    this.time += elapsed;
    this.stand(1 + (BREATH / 2) * (1 + Math.sin((this.time / BREATH_MS) * 2 * Math.PI)));
  }

  private stand(stretch = 1) {
    const { boxFemale, width, height } = this;
    const size = Math.min((height - FLOOR - ABOVE - Stage.it.topHeight) / MODEL.height, LARGEST);
    boxFemale.scale.set(size, size * stretch);
    boxFemale.x = (width - MODEL.width * size) / 2;
    boxFemale.y = height - FLOOR - MODEL.height * size * stretch;
  }

  private arrange() {
    const { width, height, room, frame } = this;
    const size = Math.max(width / ROOM.width, height / ROOM.height);
    room.scale.set(size);
    room.x = (width - ROOM.width * size) / 2;
    room.y = height - ROOM.height * size;
    frame.scale.set(size);
    // However narrow the phone, the picture is seen whole.
    frame.x = Math.min(room.x + FRAME.x * size, width - FRAME.width * size);
    frame.y = Math.max(room.y + FRAME.y * size, BELOW_TOP + Stage.it.topHeight);
    this.stand();
  }

  protected override resized() {
    super.resized();
    // The first size is set while the base class is still being made.
    if (this.room) this.arrange();
  }
}
