import type { BargainStageRef } from '@gen/refs';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { figureOf, studioOf } from '../people';

/** As drawn; the middle 750 are seen on a phone. */
const STUDIO = { width: 1000, height: 890 };
const HOST = { x: 510, y: 84, width: 580, height: 967 };
const TABLE_PICTURE = 'ui/bargain/table.png';
const TABLE = { y: 650, width: 1000, height: 240 };
const GUEST = { x: 706, y: 104, width: 570, height: 950 };
const ASIDE_MS = 300;
const ENTER_MS = 420;
const ASIDE = 190;
/** So wide are the two together, around this point behind the table. */
const PAIR = 660;
const BETWEEN = [510, 760] as const;
const HOP = 18;
const HOP_MS = 130;

/** Where goods are sold before a camera: a host at the table, in the room of his trade. It fills its place. */
export class BargainStudio extends Box {
  private readonly stage = this.addChild(new Box());
  private readonly room = this.stage.addChild(Object.assign(new Image(), STUDIO));
  private readonly people = this.stage.addChild(new Box());
  private readonly host = this.people.addChild(person(HOST));
  private readonly guest = this.people.addChild(person(GUEST));
  private readonly table = this.stage.addChild(Object.assign(new Image(), TABLE, { skin: TABLE_PICTURE }));

  show(stage: BargainStageRef) {
    this.room.skin = studioOf(stage);
    this.host.skin = figureOf(stage.host);
    this.host.x = HOST.x - HOST.width / 2;
    this.guest.visible = false;
    this.people.origin.set(...BETWEEN);
    this.people.scale.set(1);
  }

  /** The rich guest steps in; the host makes room for him. */
  welcome(figure: number) {
    const { host, guest, people } = this;
    if (guest.visible) return;
    guest.skin = figureOf(figure);
    guest.visible = true;
    guest.x = STUDIO.width;
    Tween.to(people.scale, { x: this.sizeOfPair, y: this.sizeOfPair }, ASIDE_MS);
    Tween.to(host, { x: HOST.x - HOST.width / 2 - ASIDE }, ASIDE_MS);
    Tween.to(guest, { x: GUEST.x - GUEST.width / 2 }, ENTER_MS, Ease.cubicOut);
  }

  /** On tall phones the room is drawn larger than both have place in. */
  private get sizeOfPair() {
    return Math.min(this.width / this.stage.scale.x / PAIR, 1);
  }

  /** All goods on the table jump for joy. */
  hop() {
    Tween.hop(this.table, HOP, HOP_MS);
  }

  protected override resized() {
    super.resized();
    const { width, height, stage, table } = this;
    // The first sizes come while the box is made.
    if (!table) return;
    const scale = Math.max(width / STUDIO.width, height / STUDIO.height);
    stage.scale.set(scale);
    Object.assign(stage, { x: (width - STUDIO.width * scale) / 2, y: height - STUDIO.height * scale });
    if (this.guest.visible) Tween.to(this.people.scale, { x: this.sizeOfPair, y: this.sizeOfPair }, 0);
  }
}

function person({ x, y, width, height }: typeof HOST) {
  return Object.assign(new Image(), { x: x - width / 2, y, width, height });
}
