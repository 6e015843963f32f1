/*
 * Draws one team as it moves round the track: a body with dust and one picture per vehicle, and a
 * sign above it. `drive` runs each frame and calls `stand`, which places and scales everything by
 * the turn, while `running` and `mark` act only on a change.
 */
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { placeOn } from '../raceTrack';

/** The drawing of a vehicle; its wheels stand at the middle of the lower edge. */
const CANVAS = { width: 440, height: 370, ground: 345 };
const SIZE = 0.44;
const BOB = 4;
const BOB_MS = 260;
const DUST = { skin: 'racecourse/dust', width: 128, height: 99, x: 66, y: -92 };
const MARK = { height: 44, y: -44 };
const ABOVE = -132;
const LEGIBLE = 0.72;
/** Room for a place, and for the words of the own team. */
const PLACE_MARK = 56;
const OWN_MARK = 178;
const HOP = 40;
const HOP_MS = 190;

/** A vehicle on the track. 0, 0 is where it stands. */
export class RaceRunner extends Box {
  private readonly dust = Object.assign(new Image(), DUST);
  private readonly body = new Box();
  private readonly pictures: Image[];
  private readonly plate = Object.assign(new Image(), { ...MARK, skin: 'plate-dark' });
  private readonly title = Object.assign(new Label(), { ...MARK, style: 'counter', align: 'center' });
  private readonly sign = new Box();
  private leg = 0;
  /**
   * A random start keeps the vehicles from bobbing in step.
   */
  private time = Math.random() * BOB_MS;

  constructor(
    skins: readonly string[],
    private readonly lane: number,
    isOwn = false,
  ) {
    super();
    this.pictures = skins.map(skin =>
      Object.assign(new Image(), { skin, width: CANVAS.width, height: CANVAS.height, visible: false }),
    );
    this.body.addChild(this.dust, ...this.pictures);
    for (const picture of this.pictures) {
      picture.pivot.set(CANVAS.width / 2, CANVAS.ground);
      picture.scale.set(SIZE);
    }
    this.sign.addChild(this.plate, this.title);
    this.sign.y = ABOVE;
    this.addChild(this.body, this.sign);
    const width = isOwn ? OWN_MARK : PLACE_MARK;
    for (const part of [this.plate, this.title]) Object.assign(part, { width, x: -width / 2 });
    if (isOwn) {
      this.plate.skin = 'plate';
      this.title.style = 'rowTitle';
    }
    this.dust.visible = this.plate.visible = false;
    if (this.pictures[0]) this.pictures[0].visible = true;
  }

  /** The next vehicle of its team goes on. */
  set running(leg: number) {
    // Legs wrap round the pictures: with two, legs 0 to 4 show 0, 1, 0, 1, 0. With one, the index
    // stays 0 and nothing changes.
    const index = leg % this.pictures.length;
    if (index === this.leg) return;
    this.leg = index;
    for (const [i, picture] of this.pictures.entries()) picture.visible = i === index;
    // Only the height is tweened, as `stand` rewrites the width every frame.
    this.body.scale.y = 0.7;
    Tween.to(this.body.scale, { y: 1 }, 260, Ease.backOut);
  }

  set mark(text: string) {
    if (text === this.title.text) return;
    this.title.text = text;
    this.plate.visible = true;
  }

  stand(turn: number) {
    const { x, y, scale, facing } = placeOn(this.lane, turn);
    this.position.set(x, y);
    this.scale.set(scale);
    // Near the ends of the oval `facing` passes through 0, which would flatten the picture to
    // nothing; it keeps at least 0.12 of its width.
    this.body.scale.x = Math.abs(facing) < 0.12 ? 0.12 * Math.sign(facing || 1) : facing;
    // Lower on the picture is nearer, so it is drawn in front; `RaceTrack` sorts its children by
    // this.
    this.zIndex = y;
    // Places stay readable on the far side.
    this.sign.scale.set(Math.max(1, LEGIBLE / scale));
  }

  drive(turn: number, elapsed: number, isFast: boolean) {
    this.stand(turn);
    this.dust.visible = isFast;
    this.time += elapsed;
    // One bob lasts `BOB_MS`: at 130 ms the body is 4 up, at 260 ms down again.
    this.body.y = isFast ? -Math.abs(Math.sin((this.time / BOB_MS) * Math.PI)) * BOB : 0;
  }

  /**
   * `RaceTrack` clears its frame loop before calling this, since `drive` also sets the height of
   * the body.
   */
  hop(times: number) {
    if (!times) return;
    Tween.to(this.body, { y: -HOP }, HOP_MS, Ease.quadOut, () =>
      Tween.to(this.body, { y: 0 }, HOP_MS, Ease.quadIn, () => this.hop(times - 1)),
    );
  }
}
