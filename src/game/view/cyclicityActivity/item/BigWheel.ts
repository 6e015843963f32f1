/*
 * Lays five cabins round a hub and turns them until the chosen one is below. setData builds them
 * and sets the wheel without a tween; a tap on another cabin goes to choose, which tweens turn,
 * and the setter of turn places everything from that one number. selectedIndex changes as soon as
 * a turn begins, while onSelect waits for its end.
 */
import { Box, Button, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const HUB = { x: 375, y: 330 };
const RADIUS = 194;
const RIM = 440;
/**
 * A fifth of the circle, 72 degrees. The same five is written in shorter, so both have to change
 * if the number of cabins does.
 */
const STEP = (2 * Math.PI) / 5;
const CABIN = { x: -80, y: -74, width: 160, height: 230 };
/** The one below is nearer. */
const NEARER = 0.22;
const TURN_MS = 700;
const SWING = (6 * Math.PI) / 180;
const SWING_MS = 180;
const LABEL = { width: 98, height: 46, y: 116 };
const CHOSEN_LABEL = { width: 152, height: 60, y: 140 };

/** A wheel whose cabins are the tabs of a screen: it turns until the chosen one is below. */
export class BigWheel extends Box {
  onSelect: ((index: number) => void) | null = null;
  /** A tap on the cabin that is below already. */
  onKnock: ((index: number) => void) | null = null;
  selectedIndex = 0;
  private readonly rim = picture('rim', { x: -RIM / 2, y: -RIM / 2, width: RIM, height: RIM });
  private readonly hub = Object.assign(new Box(), HUB);
  private cabins: { box: Box; swing: Box; label: Button }[] = [];
  private below = 0;

  constructor() {
    super();
    this.hub.addChild(this.rim);
    this.addChild(this.hub);
  }

  get labels() {
    return this.cabins.map(({ label }) => label);
  }

  /**
   * Meant for one call a wheel, since it adds new boxes each time. The cabins have to be in place
   * before turn is set, as its setter goes through them.
   */
  setData(labels: readonly string[], index: number) {
    this.cabins = labels.map((text, i) => {
      const swing = new Box();
      const label = Object.assign(new Button(), { label: text, pressedScale: 1 });
      const cabin = picture(`cabin-${i}`, CABIN);
      cabin.mouseEnabled = true;
      for (const node of [cabin, label]) node.onClick(() => this.tap(i));
      swing.addChild(cabin);
      const box = this.addChild(new Box());
      // The label hangs beside swing and not in it, so it neither tilts nor grows with the cabin.
      box.addChild(swing, label);
      return { box, swing, label };
    });
    this.selectedIndex = index;
    this.turn = index;
    this.drawLabels();
  }

  /** Which cabin is below; between two of them on the way. */
  get turn() {
    return this.below;
  }
  /**
   * The cabin whose index equals value gets a quarter turn, which is straight below the hub at
   * (375, 524), as y grows downwards. The boxes are moved and not turned, so the cabins stay
   * upright while the rim rotates.
   */
  set turn(value: number) {
    this.below = value;
    this.hub.rotation = value * STEP;
    for (const [i, { box, swing }] of this.cabins.entries()) {
      const angle = Math.PI / 2 - (i - value) * STEP;
      box.position.set(HUB.x + Math.cos(angle) * RADIUS, HUB.y + Math.sin(angle) * RADIUS);
      // The cabin below is drawn at 1.22, one half a step away at 1.11, and from a whole step on
      // at 1.
      swing.scale.set(1 + NEARER * Math.max(1 - Math.abs(shorter(i - value)), 0));
    }
  }

  private tap(index: number) {
    if (index === this.selectedIndex) {
      this.swing(index);
      this.onKnock?.(index);
      return;
    }
    this.choose(index);
  }

  choose(index: number) {
    this.selectedIndex = index;
    this.drawLabels();
    Sound.play('gears');
    // From 0 to 4 the shorter way is -1, so the tween runs to -1 and not past the other cabins.
    // Its end sets turn to 4, which is the same place on the circle and keeps the number within
    // the indices.
    const end = this.turn + shorter(index - this.turn);
    Tween.to(this, { turn: end }, TURN_MS, Ease.cubicOut, () => {
      this.turn = index;
      for (const i of this.cabins.keys()) this.swing(i);
      this.onSelect?.(index);
    });
  }

  private drawLabels() {
    for (const [i, { label }] of this.cabins.entries()) {
      const isChosen = i === this.selectedIndex;
      const place = isChosen ? CHOSEN_LABEL : LABEL;
      const look = isChosen ? { skin: 'pill-on', style: 'btnSmall btn-red' } : { skin: 'plate', style: 'caption' };
      Object.assign(label, look, place, { x: -place.width / 2 });
    }
  }

  /**
   * Each swing goes the other way with 0.6 of the angle: 6, -3.6, 2.16 and about -1.3 degrees. The
   * next would be under 1 degree, so it comes to rest at 0 instead.
   */
  private swing(index: number, angle = SWING): void {
    const { swing } = this.cabins[index]!;
    const isOver = Math.abs(angle) < SWING / 6;
    Tween.to(swing, { rotation: isOver ? 0 : angle }, SWING_MS, Ease.quadInOut, () => {
      if (!isOver) this.swing(index, -angle * 0.6);
    });
  }

  override destroy() {
    // Tweens still running would go on moving boxes that are gone, and could still call onSelect.
    for (const node of [this, ...this.cabins.map(({ swing }) => swing)]) Tween.clear(node);
    super.destroy();
  }
}

/** So many cabins on the shorter way round. */
const shorter = (steps: number) => steps - Math.round(steps / 5) * 5;

const picture = (name: string, place: object) =>
  Object.assign(new Image(), { skin: `ui/cyclicityActivity/${name}.png`, ...place });
