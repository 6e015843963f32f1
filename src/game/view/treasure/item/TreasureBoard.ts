/*
 * Shows fourteen fields in a ring and plays a draw on them. `play` first works out a list of steps
 * with their start times, then hands it to `playMoment`; `hop` and `dig` carry the steps out.
 * Prizes count from 1 and fields from 0, so refId 1 lies at index 0. `at` remembers where the
 * seeker stands, and the next run starts from there.
 */
import { playMoment } from '@/game/view/draw/moment';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { NOTABLE } from '../treasureRules';
import { type Field, TreasureField } from './TreasureField';

/** The middles of the fields, clockwise from the upper left. */
const FIELDS = [
  ...[
    [170, 127],
    [287, 107],
    [405, 109],
    [514, 140],
    [582, 224],
    [593, 329],
    [571, 430],
  ],
  ...[
    [486, 501],
    [371, 521],
    [253, 519],
    [144, 488],
    [76, 404],
    [65, 299],
    [87, 198],
  ],
] as [x: number, y: number][];
/** The middle of the chest's foot, and of its mouth. */
const CHEST = { x: 329, y: 352 };
const MOUTH = 70;
const CHEST_PICTURE = { width: 440, height: 370 };
const CHEST_FOOT = { x: 220, y: 270 };
const LIGHT = { x: -94, y: -74, width: 188, height: 148 };
const SEEKER = { width: 72, height: 112 };
/**
 * The point of the seeker's picture that is put on a field's middle.
 */
const FEET = { x: 36, y: 104 };

const ROUNDS = 2;
const FAST_MS = 50;
const SLOW_MS = 220;
const HOP = 16;
const JUMP = 40;
const JUMP_MS = 180;
const FLY_MS = 340;
const NEXT_MS = 70;
const LOOK_MS = 250;

/** The fields around the lagoon, and somebody who looks for treasures there. */
export class TreasureBoard extends Box {
  private readonly light = Object.assign(new Image(), { skin: 'treasure/field-on', ...LIGHT, visible: false });
  private readonly fields = FIELDS.map(([x, y]) => Object.assign(new TreasureField(), { x, y }));
  private readonly seeker = Object.assign(new Image(), { skin: 'treasure/seeker', ...SEEKER });
  private readonly chest = Object.assign(new Image(), { skin: 'treasure/chest', ...CHEST_PICTURE, ...CHEST });
  private readonly flying = new Box();
  private at = 8;

  constructor() {
    super();
    // Those in front stand before those behind.
    const fromBehind = this.fields.toSorted((a, b) => a.y - b.y);
    // With the pivot at its foot, the chest swells upwards from the ground when something lands in
    // it.
    this.chest.pivot.set(CHEST_FOOT.x, CHEST_FOOT.y);
    // The flying finds come last, so they pass over fields and seeker.
    this.addChild(this.chest, ...fromBehind, this.seeker, this.flying);
    this.stand(this.at);
  }

  show(fields: readonly Field[]) {
    // The list must be in the order of FIELDS and no longer than it.
    for (const [i, field] of fields.entries()) this.fields[i]!.show(field);
  }

  private stand(index: number) {
    const [x, y] = FIELDS[index]!;
    this.seeker.position.set(x - FEET.x, y - FEET.y);
  }

  /** The light runs around twice, slower and slower, and the seeker after it; what he finds flies to the chest. */
  play(drawn: readonly { refId: number; reward: string }[]) {
    const { length } = FIELDS;
    const target = drawn[0]!.refId - 1;
    // Two full rounds plus the rest of the way: from 8 to refId 3 (index 2) it is 28 + 8 = 36
    // hops. Adding `length` keeps the remainder from going negative.
    const hops = ROUNDS * length + ((target - this.at + length) % length);
    const steps: [number, () => void][] = [];
    let time = 0;
    for (let i = 1; i <= hops; i++) {
      const index = (this.at + i) % length;
      steps.push([time, () => this.hop(index)]);
      // The high power saves the slowing for the end: halfway a hop still takes about 50 ms, at
      // nine tenths about 98, the last one 220.
      time += FAST_MS + (SLOW_MS - FAST_MS) * (i / hops) ** 12;
    }
    const from = time;
    for (const [i, one] of drawn.entries()) steps.push([from + i * NEXT_MS, () => this.dig(one)]);
    // An empty step keeps the moment open for 770 ms after the last dig, until that find has
    // landed and been seen.
    steps.push([steps.at(-1)![0] + JUMP_MS + FLY_MS + LOOK_MS, () => {}]);
    this.at = target;
    Sound.play('draw');
    return playMoment(this, steps, () => {
      // Several finds leave the light on the last field dug, so it is put back to the first one's,
      // where the seeker stands.
      for (const one of this.flying.removeChildren()) one.destroy();
      this.lightUp(target);
      this.stand(target);
    });
  }

  private lightUp(index: number) {
    this.light.visible = true;
    // There is one light for the whole board; adding it to a field takes it from the one before.
    this.fields[index]!.addChildAt(this.light, 1);
  }

  private hop(index: number) {
    const [x, y] = FIELDS[index]!;
    const end = { x: x - FEET.x, y: y - FEET.y };
    this.lightUp(index);
    Object.assign(this.seeker, { x: end.x, y: end.y - HOP });
    // The drop takes as long as the shortest hop, so it is over before the next one begins.
    Tween.to(this.seeker, { y: end.y }, FAST_MS, Ease.quadIn);
  }

  private dig({ refId, reward }: { refId: number; reward: string }) {
    const [x, y] = FIELDS[refId - 1]!;
    const item = ownPrize(reward);
    const icon = Object.assign(new Image(), { skin: item.getItemIcon(), width: 64, height: 64, x: x - 32, y: y - 52 });
    this.flying.addChild(icon);
    this.lightUp(refId - 1);
    Sound.play(item.order >= NOTABLE ? 'rareCard' : 'boardPiece');
    Tween.to(icon, { y: icon.y - JUMP }, JUMP_MS, Ease.quadOut, () =>
      Tween.to(icon, { x: CHEST.x - 32, y: CHEST.y - MOUTH, alpha: 0.4 }, FLY_MS, Ease.quadIn, () => {
        // Hidden for now; the end of `play` destroys the icons together.
        icon.visible = false;
        this.chest.scale.set(1.08);
        Tween.to(this.chest.scale, { x: 1, y: 1 }, JUMP_MS);
      }),
    );
  }
}
