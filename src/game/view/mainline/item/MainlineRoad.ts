/*
 * Draws the road of a stage and moves the player along it. Everything lies in `land`, which
 * `cover` scales to the size of the box. `show` sets the whole picture for one step; `walk` then
 * takes the player to the next stone by running `way` from 0 to 1, and the setter of `way` turns
 * that share into a point on `points`. Walking leaves stones, chest and dots at the old step, so
 * `show` has to follow with the new one.
 */
import { type Place, STEPS, TREASURE_STEP } from '@/data/ref/mainlineRoad';
import { Rain } from '@/game/view/plot/item/Rain';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { isWet, landscapeOf, lightOf } from '../landscapes';
import { STONES, walk } from '../road';
import { makeBubble, makeGate, Person, Stone, Traveller } from './roadPieces';

/**
 * The picture is 1000 wide and the frame 750, so an x of -125 leaves the same 125 over on either
 * side.
 */
const LAND = { width: 1000, height: 1334, x: -125 };
const SKY = { width: 1000, height: 520, x: -125 };
const FRAME = 750;
/** The last stone is taken: the player stops before it. */
const PLACES = STONES.map((stone, i) => (i === STEPS - 1 ? { ...stone, x: stone.x - 86, y: stone.y + 22 } : stone));
const OTHER_SIZE = 0.185;
const HOP = 8;
const HOPS = 4;
const DIP = 5;
const DIP_MS = 90;
const POP_MS = 220;
const BREATH_MS = 1800;
const DOT = { width: 18, height: 12 };

export const personPicture = (id: number) => `ui/talent/small/${id}.png`;

/** A landscape with the seven steps of a stage, the player, and whom he meets. */
export class MainlineRoad extends Box {
  /**
   * The order of these fields is the order of the layers: the player goes over the stones, the
   * rain over him.
   */
  private readonly land = this.addChild(new Box());
  private readonly sky = this.land.addChild(Object.assign(new Image(), SKY));
  private readonly ground = this.land.addChild(Object.assign(new Image(), LAND));
  private readonly dots = this.land.addChild(new Box());
  private readonly stones = STONES.map((_, i) => this.land.addChild(new Stone(i + 1)));
  private readonly chest = this.land.addChild(new Image());
  private readonly boss = this.land.addChild(new Person(OTHER_SIZE));
  private readonly stranger = this.land.addChild(new Person(OTHER_SIZE));
  private readonly bubble = this.land.addChild(makeBubble());
  private readonly player = this.land.addChild(new Traveller());
  private readonly rain = this.land.addChild(new Rain());
  /**
   * Filled by `walk`. Setting `way` before that would find no point to stand on.
   */
  private points: ReturnType<typeof walk> = [];
  private part = 0;

  constructor() {
    super();
    this.mouseEnabled = false;
    const { x, y } = STONES[TREASURE_STEP - 1]!;
    Object.assign(this.chest, { x: x - 146, y: y - 62 });
    this.chest.scale.set(0.74);
    Object.assign(this.boss, { x: STONES[STEPS - 1]!.x, y: STONES[STEPS - 1]!.y });
    // Index 2 comes right after sky and ground, so the gate stays beneath dots and stones.
    this.land.addChildAt(makeGate(), 2);
    this.breathe();
    this.cover();
  }

  show({ chapterId, step }: Place, look: readonly number[], rival: number, stranger = 0) {
    const theme = landscapeOf(chapterId);
    this.sky.skin = `ui/mainline/${theme}-sky.png`;
    this.ground.skin = `ui/mainline/${theme}.png`;
    const light = lightOf(chapterId);
    this.sky.color = light.sky;
    this.ground.color = light.land;
    this.rain.falls = isWet(chapterId);
    for (const [i, stone] of this.stones.entries()) stone.show(i + 1, step);
    this.chest.skin = step < TREASURE_STEP ? 'mainline/chest' : 'mainline/chest-open';
    this.boss.picture.skin = personPicture(rival);
    this.player.model.wear(look);
    const stone = PLACES[step - 1]!;
    Object.assign(this.player, { x: stone.x, y: stone.y });
    this.player.size = stone.size;
    this.showDots(step);
    this.meet(stranger, step);
  }

  /** Who waits at the player's step stands beside him and wants something. */
  private meet(id: number, step: number) {
    // On the last step it is the boss who waits: no stranger appears, and the bubble goes to the
    // boss.
    const isThere = id > 0 && step < STEPS;
    const { x, y, size } = STONES[step - 1]!;
    // Read before `visible` is set below, so that the bubble pops up for a newcomer and not at
    // each `show`.
    const isNew = isThere && !this.stranger.visible;
    this.stranger.visible = isThere;
    this.bubble.visible = isThere || (id > 0 && step === STEPS);
    if (isThere) {
      this.stranger.picture.skin = personPicture(id);
      // He stands towards the middle: to the right of a stone left of 375, otherwise to the left.
      // At size 0.5 the distance is 52.
      Object.assign(this.stranger, { x: x + (x < FRAME / 2 ? 104 : -104) * size, y: y + 4 });
    }
    const speaker = isThere ? this.stranger : this.boss;
    Object.assign(this.bubble, { x: speaker.x, y: speaker.y - 112 });
    if (!isNew) return;
    this.bubble.scale.set(0.2);
    Tween.to(this.bubble.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }

  /** Goes to the next stone; answers when he has arrived. */
  walk(from: number, ms: number) {
    // `from` counts from 1 and the array from 0, so this is already the next stone; `from` must
    // stay below STEPS.
    const { x, y } = PLACES[from]!;
    // The bare `walk` is the imported path, not this method. The last path is cut off before the
    // player's stopping place and ends exactly there, as he halts to the left of the stone.
    this.points = from + 1 < STEPS ? walk(from - 1) : [...walk(from - 1).filter(point => point[0] < x), [x, y]];
    const [start, end] = [STONES[from - 1]!, STONES[from]!];
    this.stranger.visible = this.bubble.visible = false;
    // The tween starts from what `way` answers; a 1 left from the last walk would give it nothing
    // to do.
    this.part = 0;
    return new Promise<void>(done => {
      Tween.to(this as { way: number }, { way: 1 }, ms, Ease.quadInOut, () => {
        const stone = this.stones[from]!;
        const { y } = stone;
        Tween.to(stone, { y: y + DIP }, DIP_MS, Ease.quadOut, () => Tween.to(stone, { y }, DIP_MS));
        done();
      });
      Tween.to(this.player as { size: number }, { size: end.size }, ms);
      // The sky moves against the walk, reckoned from its resting x, so that the shifts of several
      // walks do not add up.
      Tween.to(this.sky, { x: SKY.x + (end.x > start.x ? -HOP : HOP) }, ms);
    });
  }

  /** How much of the way to the next stone is done. */
  get way() {
    return this.part;
  }
  set way(value: number) {
    this.part = value;
    // With 11 points and a value of 0.25 this is 2.5, halfway between the points 2 and 3.
    const at = value * (this.points.length - 1);
    const [here, next] = [this.points[Math.floor(at)]!, this.points[Math.ceil(at)]!];
    const rest = at % 1;
    // Four arcs that touch the ground at 0, 0.25, 0.5, 0.75 and 1, so he starts and ends on a
    // stone.
    const hop = Math.abs(Math.sin(value * HOPS * Math.PI)) * HOP;
    Object.assign(this.player, {
      x: here[0] + (next[0] - here[0]) * rest,
      y: here[1] + (next[1] - here[1]) * rest - hop,
    });
    // Dots vanish as he passes: of three, at 0.25, 0.5 and 0.75, only the last is left at 0.5.
    for (const [i, dot] of this.dots.children.entries())
      dot.visible = (i + 1) / (this.dots.children.length + 1) > value;
  }

  private showDots(step: number) {
    for (const dot of [...this.dots.children]) dot.destroy();
    if (step === STEPS) return;
    const points = walk(step - 1);
    // 21 points give 4 dots, at the indexes 4, 8, 12 and 16: evenly spread, with both stones left
    // free.
    const count = Math.max(Math.round(points.length / 5), 2);
    for (let i = 1; i <= count; i++) {
      const [x, y] = points[Math.round((i * (points.length - 1)) / (count + 1))]!;
      this.dots.addChild(Object.assign(new Image(), { ...DOT, skin: 'mainline/dot', x: x - 9, y: y - 6 }));
    }
  }

  private breathe(isTall = true) {
    const y = OTHER_SIZE * (isTall ? 1.03 : 1);
    Tween.to(this.boss.picture.scale, { y }, BREATH_MS, Ease.quadInOut, () => this.breathe(!isTall));
  }

  /** The land fills the stage, whatever its shape. */
  private cover() {
    // The larger ratio fills both directions: 750 by 1624 gives about 1.217, and what is too wide
    // hangs over at the sides.
    const scale = Math.max(this.width / LAND.width, this.height / LAND.height);
    this.land.scale.set(scale);
    this.land.x = (this.width - FRAME * scale) / 2;
  }

  protected override resized() {
    super.resized();
    // During `super()` the fields are not set yet; a resize at that moment is made up for by the
    // constructor's own `cover`.
    if (this.land) this.cover();
  }
}
