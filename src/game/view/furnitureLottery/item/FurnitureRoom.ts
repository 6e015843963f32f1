/*
 * Shows a furniture room in a shop window and lets what was drawn drop into it. show changes the
 * picture, and play runs the flash, the falling pieces and the clearing up on one timeline. Both
 * move the same room image, whose alpha is dimmed during a draw and back at 1 after it. The window
 * stretches with the screen, while everything in front of it keeps its size and stands on the
 * lower edge.
 */
import type { net } from '@gen/net';
import { playMoment } from '@/game/view/draw/moment';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

/**
 * The height is also the screen height for which the things in front of the window are laid out;
 * see resized.
 */
const SHOP = { x: -125, width: 1000, height: 1080 };
const TABLE = { x: -25, y: 456, width: 800, height: 500 };
const ROOM = { x: 15, y: 166, width: 720, height: 700 };
const GUESTS: [skin: string, x: number, y: number][] = [
  ['folk/host', 32, 772],
  ['folk/pink', 652, 772],
];
const GUEST = { width: 76, height: 118 };
const FLASH = { x: -125, width: 1000, height: 1080, skin: 'white', color: '#FFF3C4', alpha: 0 };
const SINK = 30;
const SINK_MS = 160;
const RISE_MS = 260;

/**
 * Side of a piece when several are drawn; a single one takes ALONE instead.
 */
const PIECE = 132;
const ALONE = 230;
/**
 * How far above its place a piece begins to fall.
 */
const HIGH = 60;
const FLASH_MS = 140;
const DROP_MS = 260;
/**
 * Shorter than DROP_MS, so the next piece starts while the one before is still falling.
 */
const NEXT_MS = 80;
/** What stands there already makes room. */
const DIMMED = 0.45;
/**
 * Time to look at the pieces after the last has landed, before they are cleared away.
 */
const LOOK_MS = 650;

/** The middle of the back corner's floor, from which its tiles run to both sides. */
const CORNER = { x: 375, y: 476 };
/** Where pieces come down, from the back to the front. */
const TILES = [
  [70, 70],
  [170, 60],
  [60, 170],
  [270, 70],
  [160, 160],
  [70, 270],
  [270, 170],
  [170, 270],
  [300, 270],
  [240, 320],
] as const;

/** A room that stands in a shop window. What is drawn drops into it. */
export class FurnitureRoom extends Box {
  private readonly shop = Object.assign(new Image(), SHOP);
  private readonly table = Object.assign(new Image(), TABLE);
  private readonly room = Object.assign(new Image(), ROOM);
  private readonly pieces = new Box();
  private readonly flash = Object.assign(new Image(), FLASH);
  /** Everything in front of the window, which grows with the screen. */
  private readonly stand = new Box();
  /**
   * Name of the picture last asked for; empty until the first show.
   */
  private shown = '';

  constructor() {
    super();
    const guests = GUESTS.map(([skin, x, y]) => Object.assign(new Image(), { ...GUEST, skin, x, y }));
    // Later children are painted over earlier ones: pieces fall in front of the guests, and the
    // flash covers them all.
    this.stand.addChild(this.table, this.room, ...guests, this.pieces, this.flash);
    this.addChild(this.shop, this.stand);
  }

  protected override resized() {
    super.resized();
    // Fields are set after the constructor of Box has returned, so a resize from within it finds
    // no stand yet.
    if (!this.stand) return;
    this.shop.height = this.height;
    // On a screen 1280 high the stand moves down by 200, and at 1080 it stays at 0.
    this.stand.y = this.height - SHOP.height;
  }

  /** One room sinks and the next rises. */
  show(picture: string) {
    const { room, table, shop, shown } = this;
    // The name is noted before the room sinks, so asking again for the same picture during the
    // change does not start a second one.
    if (picture === shown) return;
    this.shown = picture;
    const change = () => {
      shop.skin = `ui/furnitureLottery/${picture}.png`;
      table.skin = `ui/furnitureLottery/${picture}-table.png`;
      room.skin = `ui/furnitureLottery/${picture}-room.png`;
    };
    // The first picture has nothing to replace, and who wants stillness gets the new one without
    // motion.
    if (!shown || wantsStillness()) return change();
    // The pictures are swapped at the bottom of the movement, when the room has faded to 0 and the
    // change of its skin cannot be seen.
    Tween.to(room, { y: ROOM.y + SINK, alpha: 0 }, SINK_MS, Ease.quadIn, () => {
      change();
      Tween.to(room, { y: ROOM.y, alpha: 1 }, RISE_MS, Ease.backOut);
    });
  }

  /** The lamp flashes, and the pieces come down one after another. */
  play(drawn: readonly net.ICmdDrawn[]) {
    const { pieces, flash, room } = this;
    // The images are added hidden, each at its place; drop makes them visible when their turn
    // comes.
    const images = drawn.map(({ reward }, i) => pieces.addChild(pieceOf(reward, i, drawn.length)));
    const light = () => {
      Sound.play('draw');
      Tween.to(room, { alpha: DIMMED }, FLASH_MS);
      Tween.to(flash, { alpha: 0.7 }, FLASH_MS, Ease.quadOut, () => Tween.to(flash, { alpha: 0 }, FLASH_MS * 2));
    };
    // The first piece falls at 140 ms and the tenth at 140 + 9 * 80 = 860.
    const steps = images.map((image, i) => [FLASH_MS + i * NEXT_MS, () => drop(image)] as const);
    // Needs at least one drawn piece. Ten have landed at 860 + 260 = 1120 ms, a single one at 400.
    const last = steps.at(-1)![0] + DROP_MS;
    // The empty last step stretches the moment, to 1770 ms for ten pieces, so that they stay in
    // sight before the function after it clears them away.
    return playMoment(this, [[0, light], ...steps, [last + LOOK_MS, () => {}]], () => {
      for (const image of pieces.removeChildren()) image.destroy();
      flash.alpha = 0;
      Tween.to(room, { alpha: 1 }, RISE_MS);
    });
  }
}

function pieceOf(reward: string, i: number, count: number) {
  const size = count === 1 ? ALONE : PIECE;
  // There are ten tiles, so more than ten pieces at once would find no place and throw.
  const [u, v] = count === 1 ? ([190, 190] as const) : TILES[i]!;
  // u runs to the right and v to the left, and both go down by half. Tile [170, 60] with size 132
  // gives x = 375 + 110 - 66 = 419 and y = 476 + 115 - 112.2 = 478.8, so most of the picture
  // stands above its point on the floor.
  const at = { x: CORNER.x + u - v - size / 2, y: CORNER.y + (u + v) / 2 - size * 0.85 };
  // The first item of a reward gives the picture; further ones are not shown here.
  const skin = ItemUtils.design2itemList(reward)[0]!.getItemIcon();
  return Object.assign(new Image(), { ...at, width: size, height: size, skin, visible: false });
}

function drop(image: Image) {
  // The resting place is noted before the image is lifted, as the tween has to bring it back
  // there.
  const { y } = image;
  Object.assign(image, { visible: true, y: y - HIGH, alpha: 0 });
  Tween.to(image, { y, alpha: 1 }, DROP_MS, Ease.backOut, () => Sound.play('furniture'));
}
