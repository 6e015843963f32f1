import type { net } from '@gen/net';
import type { Prize } from '@/game/view/draw/drawRules';
import { playMoment } from '@/game/view/draw/moment';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { WishBall } from './WishBall';

/** In which light the tree stands: a picture of that name, and the colours around it. */
export const WISH_MOODS = {
  dusk: ['#2F2A78', '#4F6FA0'],
  silver: ['#27407C', '#7089BC'],
  blossom: ['#6A4AA8', '#8F8FA0'],
  snow: ['#3A5A8C', '#A8C0DC'],
  moonless: ['#141A48', '#2C3468'],
  stage: ['#5A1C38', '#7C4A50'],
  water: ['#1C5A78', '#2C7C98'],
} satisfies Record<string, [sky: string, hill: string]>;
export type WishMood = keyof typeof WISH_MOODS;

const PICTURE = { x: -125, width: 1000, height: 1060 };
/** Where wishes hang, the greatest first. */
const PLACES = [
  [150, 326, 82],
  [600, 326, 82],
  [88, 520, 62],
  [662, 520, 62],
  [212, 566, 52],
  [540, 566, 52],
] as const;
const MODEL = { x: 215, y: 476, width: 320, height: 494 };
const FOLK: [skin: string, x: number, y: number][] = [
  ['folk/violet', 92, 918],
  ['folk/pink', 168, 898],
  ['folk/nerd', 518, 904],
  ['folk/host', 602, 918],
];
const VISITOR = { width: 62, height: 96 };
const CROWN = { x: 375, y: 330, radius: 430 };
const RING = { x: 375, y: 966 };
const GLOW = { width: 200, height: 200 };
const HOP = 12;

const BRIGHTEN_MS = 300;
const FALL_MS = 500;
const NEXT_MS = 60;
const OPEN_MS = 240;
const LOOK_MS = 500;
const FINE = 4;

/** Where the lights of a draw come down: one before the tree, ten around the ring. */
const ALONE = { x: 375, y: 640, radius: 112 };
const landing = (i: number, count: number) => {
  if (count === 1) return ALONE;
  const angle = ((i + 0.5) / count) * 2 * Math.PI + Math.PI / 2;
  return { x: 375 + Math.cos(angle) * 205, y: 790 + Math.sin(angle) * 178, radius: 52 };
};

/** The tree, the best of what hangs in it, and somebody who wears the great prize. */
export class WishScene extends Box {
  private readonly picture = Object.assign(new Image(), PICTURE);
  private readonly glow = Object.assign(new Image(), { ...GLOW, skin: 'wishtree/glow', alpha: 0 });
  private readonly wishes = new Box();
  private readonly model = Object.assign(new Box(), MODEL);
  private readonly folk = FOLK.map(([skin, x, y]) => Object.assign(new Image(), { ...VISITOR, skin, x, y }));
  private readonly fallen = new Box();
  /** Lights come up from the ring instead of falling out of the crown. */
  rises = false;

  constructor() {
    super();
    const { radius, x, y } = CROWN;
    this.glow.scale.set((2 * radius) / GLOW.width);
    this.glow.position.set(x - radius, y - radius);
    this.addChild(this.picture, this.glow, this.wishes, ...this.folk, this.model, this.fallen);
  }

  /** `suitId` is the great prize. */
  show(mood: WishMood, prizes: readonly Prize[], suitId: number) {
    this.picture.skin = `ui/wishtree/${mood}.png`;
    for (const ball of this.wishes.removeChildren()) ball.destroy();
    for (const [i, { reward }] of prizes.slice(0, PLACES.length).entries()) {
      const [x, y, radius] = PLACES[i]!;
      const ball = new WishBall(ItemUtils.design2itemList(reward)[0]!, radius);
      ball.position.set(x, y);
      ball.onClick(event => ItemUtils.showCustomItemDetailWithLog(ball.item, event));
      ball.sway(i);
      this.wishes.addChild(ball);
    }
    DressHelper.putModelWithSuit(this.model, suitId);
  }

  /** The crown brightens, lights fall out of it, and each opens in the colour of what it brings. */
  play(drawn: readonly net.ICmdDrawn[]) {
    const { fallen, glow, folk } = this;
    const balls = drawn.map(({ reward }, i) => this.hang(reward, i, drawn.length));
    const best = Math.max(...balls.map(({ item }) => item.order));
    Sound.play('draw');
    Tween.to(glow, { alpha: 0.9 }, BRIGHTEN_MS);
    const steps = balls.map((ball, i) => [BRIGHTEN_MS + i * NEXT_MS, () => this.drop(ball, i, drawn.length)] as const);
    const last = steps.at(-1)![0] + FALL_MS + OPEN_MS;
    const cheer = () => {
      if (best >= FINE) Sound.play('rareCard');
      for (const visitor of folk) Tween.hop(visitor, HOP, 150);
    };
    return playMoment(this, [...steps, [last, cheer], [last + LOOK_MS, () => {}]], () => {
      for (const ball of fallen.removeChildren()) ball.destroy();
      Tween.to(glow, { alpha: 0 }, BRIGHTEN_MS);
    });
  }

  private hang(reward: string, i: number, count: number) {
    const { radius } = landing(i, count);
    const ball = new WishBall(ItemUtils.design2itemList(reward)[0]!, radius);
    ball.visible = false;
    return this.fallen.addChild(ball);
  }

  /** It falls as a light and opens where it lands. */
  private drop(ball: WishBall, i: number, count: number) {
    const { x, y } = landing(i, count);
    const size = ball.scale.x;
    const from = this.rises ? RING : { x: CROWN.x + (x - CROWN.x) * 0.7, y: CROWN.y - 80 };
    Object.assign(ball, { ...from, visible: true });
    ball.scale.set(size * 0.2);
    Tween.to(ball, { x, y }, FALL_MS, this.rises ? Ease.cubicOut : Ease.quadIn, () => {
      Tween.to(ball.scale, { x: size, y: size }, OPEN_MS, Ease.backOut);
    });
  }
}
