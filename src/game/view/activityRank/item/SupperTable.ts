/*
 * Draws the supper table with its diners and turns the dishes round until the drawn one stops in
 * front. The state that counts is turned, measured in dishes: its setter turns the disc, places
 * and scales the dishes and sorts them by depth, so a tween on turn moves all of them together.
 * setData must have brought the dishes before play is called, and play needs at least one drawn
 * prize, since the last one decides where the table stops.
 */
import type { net } from '@gen/net';
import { playMoment } from '@/game/view/draw/moment';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import type { DishRef } from '../contestRules';
import { AUNT, type Host, hostSkin, LAMP, otherOf, QIAN } from '../hosts';
import { ItemTurn } from '../ItemTurn';
import { Speech } from './Speech';

/** The middle of what turns, and how far from it the dishes stand. */
const TURNTABLE = { x: 375, y: 600, wide: 244, high: 112 };
const TOP = { size: 564, flat: 0.5 };
const TABLE = { x: -125, y: 380, width: 1000, height: 520 };
const POT = { x: 255, y: 430, width: 240, height: 220 };
const BOWL = { x: 265, y: 756, width: 220, height: 90 };
/** Soles of those who sit behind the table, from the left; he who lost today sits in the middle. */
const DINERS = [
  { x: 84, y: 548 },
  { x: 226, y: 498 },
  { x: 375, y: 486 },
  { x: 524, y: 498 },
  { x: 666, y: 548 },
];
const FIGURE = { width: 220, height: 287, soles: 271 };
const LOOK = 6;

const TURN_MS = 1800;
const QUICK_MS = 420;
const QUICK_ROUNDS = 3;
const NEXT_MS = 70;
const HOP_MS = 320;
const REST_MS = 360;

/** A round table whose middle turns. What stops before the own bowl is one's own. */
export class SupperTable extends Box {
  private readonly diners = DINERS.map(() => this.addChild(Object.assign(new Image(), FIGURE)));
  private readonly disc = Object.assign(new Image(), {
    skin: 'ui/activityRank/top.png',
    width: TOP.size,
    height: TOP.size,
  });
  private readonly board = new Box();
  private readonly pot = Object.assign(new Image(), { ...POT, skin: 'activityRank/pot' });
  private readonly bowl = Object.assign(new Image(), { ...BOWL, skin: 'activityRank/bowl' });
  private readonly flown = new Box();
  readonly speech = Object.assign(new Speech(), { pointsRight: true, widest: 430 });
  private dishes: { item: ItemTurn; refId: number }[] = [];
  /** By so many dishes the table has turned. */
  private turned = 0;

  constructor() {
    super();
    const flat = new Box();
    flat.position.set(TURNTABLE.x, TURNTABLE.y);
    // The flattening sits on the parent, so the disc turns as a circle and is squashed afterwards.
    // Put on the disc itself, the squashed shape would turn with it.
    flat.scale.y = TOP.flat;
    this.disc.pivot.set(TOP.size / 2, TOP.size / 2);
    flat.addChild(this.disc);
    this.board.addChild(this.pot);
    const table = (name: string) => Object.assign(new Image(), { ...TABLE, skin: `ui/activityRank/${name}.png` });
    this.addChild(table('table'), table('turntable'), flat, this.board, this.bowl, this.flown, this.speech);
    for (const [i, diner] of this.diners.entries()) {
      diner.pivot.set(FIGURE.width / 2, FIGURE.soles);
      diner.position.set(DINERS[i]!.x, DINERS[i]!.y);
    }
  }

  setData(loser: Host, prizes: readonly DishRef[]) {
    for (const [i, id] of [AUNT, otherOf(loser), loser, QIAN, LAMP].entries())
      this.diners[i]!.skin = hostSkin('dine', id);
    // Later calls change only the diners. The dishes and the position of the table stay, so a
    // redraw does not throw the table back to its start.
    if (this.dishes.length) return;
    this.dishes = prizes.map(prize => {
      const item = this.board.addChild(new ItemTurn());
      item.setData(prize);
      return { item, refId: prize.refId };
    });
    this.turn = 0;
  }

  say(text: string) {
    this.speech.say(text);
    const { speech } = this;
    // The bottom of the bubble stays at 312 however many lines it has, and its right edge stays at
    // least 20 inside the table. say comes first because it sets the size that is read here.
    speech.position.set(Math.min(410 - speech.width * 0.7, this.width - speech.width - 20), 312 - speech.height);
  }

  get turn() {
    return this.turned;
  }
  set turn(turn: number) {
    this.turned = turn;
    const count = this.dishes.length;
    this.disc.angle = (turn * 360) / count;
    for (const [i, { item }] of this.dishes.entries()) {
      // A dish stands in front when i + turn is a multiple of count, for a quarter circle points
      // down on the screen. Of eight dishes, number 2 at turn 6 lands at x 375, y 712.
      const angle = ((i + turn) / count) * 2 * Math.PI + Math.PI / 2;
      const [x, y] = [Math.cos(angle), Math.sin(angle)];
      item.position.set(TURNTABLE.x + x * TURNTABLE.wide, TURNTABLE.y + y * TURNTABLE.high);
      item.scale.set(0.94 + y * 0.12);
    }
    // Whoever stands further back is drawn first; the pot stands in the middle.
    const depth = (node: object) => (node === this.pot ? TURNTABLE.y : (node as ItemTurn).y);
    // toSorted makes a copy, so the order holds still while the children are moved. Only nodes out
    // of place are touched, as this runs at each step of the tween.
    const order = this.board.children.toSorted((one, other) => depth(one) - depth(other));
    for (const [i, node] of order.entries()) if (this.board.children[i] !== node) this.board.setChildIndex(node, i);
  }

  /** Turns to each prize: one slowly, ten in three quick rounds; then they hop into the bowl. */
  play(drawn: readonly net.ICmdDrawn[]) {
    const { diners } = this;
    const index = this.dishes.findIndex(({ refId }) => refId === drawn.at(-1)!.refId);
    const count = this.dishes.length;
    const start = this.turned % count;
    const rounds = drawn.length > 1 ? QUICK_ROUNDS : 1;
    // Finds a turn that brings dish index to the front after at least the full rounds. With count
    // 8, start 3, index 2 and one round: ceil(5 / 8) * 8 - 2 + 8 = 14, and 14 + 2 is a multiple of
    // 8.
    const end = Math.ceil((start + index) / count) * count - index + rounds * count;
    const ms = drawn.length > 1 ? QUICK_MS * QUICK_ROUNDS : TURN_MS;
    this.turn = start;
    Sound.play('draw');
    const look = (angle: number, time: number) => {
      for (const diner of diners) Tween.to(diner, { angle }, time, Ease.quadInOut);
    };
    const turn = () => {
      Tween.to(this as { turn: number }, { turn: end }, ms, Ease.cubicOut);
      look(LOOK, ms / 2);
    };
    // The first dish hops when the table stops, the others 70 ms apart. For ten that is 1260 to
    // 1890 ms, so last is 2210; the empty step at 2570 covers the time in which the diners sit up.
    const steps = drawn.map(({ refId }, i) => [ms + i * NEXT_MS, () => this.serve(refId)] as const);
    const last = steps.at(-1)![0] + HOP_MS;
    return playMoment(this, [[0, turn], ...steps, [last, () => look(0, REST_MS)], [last + REST_MS, () => {}]], () => {
      // Sets the final position directly, without relying on the tween having arrived. The
      // remainder keeps turned within one round: 14 of 8 becomes 6, which looks the same.
      Tween.clear(this);
      this.turn = end % count;
      for (const diner of diners) Tween.to(diner, { angle: 0 }, REST_MS);
      for (const dish of this.flown.removeChildren()) dish.destroy();
    });
  }

  /** One of them hops into the player's bowl. */
  private serve(refId: number) {
    const dish = this.dishes.find(one => one.refId === refId)!.item;
    const copy = this.flown.addChild(new Image());
    // Only a copy of the icon flies, and the dish stays on the table. A prize drawn twice
    // therefore sends two copies, both starting from where the dish stands now.
    Object.assign(copy, { skin: dish.item.imgIcon.skin, width: 64, height: 64, x: dish.x - 32, y: dish.y - 84 });
    Tween.to(copy, { x: BOWL.x + 66 }, HOP_MS, Ease.linear);
    Tween.to(copy, { y: BOWL.y - 60 }, HOP_MS / 2, Ease.quadOut, () =>
      Tween.to(copy, { y: BOWL.y - 12, alpha: 0 }, HOP_MS / 2, Ease.quadIn),
    );
  }
}
