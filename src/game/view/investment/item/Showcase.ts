/*
 * Draws the cabinet, the counter and an explainer who says another line when touched. All nodes
 * are built once, from back to front; later calls only change pictures and tags. Pieces and tags
 * are made from the same list of niches, so one index means the same niche in all of them, and
 * products are matched to it by their position.
 */
import { isEvening } from '@/data/isEvening';
import { speak } from '@/game/view/talent/liveliness';
import { Box, Ease, Image, Label, Tween, type UIComponent } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { pictureOf } from './InvestmentItem';

const ROOM = { x: -125, width: 1000, height: 700 };
/** 钮小双 explains; her counter hides her from the hips on. */
const EXPLAINER = { skin: 'ui/talent/plot/300024.png', x: -38, y: 221, width: 332, height: 459 };
/** Middle and floor of the six places. */
const NICHES = Array.from({ length: 6 }, (_, i) => ({ x: 336 + (i % 3) * 152, y: i < 3 ? 372 : 562 }));
const PIECE = { width: 140, height: 152, ground: 140 };
const TAG = { skin: 'tag-green', width: 72, height: 36 };
const SHAKE = 3;
const SHAKE_MS = 50;

const LINES = [
  '哪张图纸，\n看着像你？',
  '别急，好东西\n自己会来。',
  '我数了三遍，\n还是六个格子。',
  '昨晚有个垫子\n说它等累了。',
  '做坏了也别扔，\n我妈拿去当摆设。',
  '两个人一起卖，\n吆喝声大一倍。',
];

/** The cabinet with what is finished, and somebody who knows a thing or two about it. */
export class Showcase extends Box {
  private readonly pieces: Image[];
  private readonly tags: Image[];
  private readonly bubble = Object.assign(new Image(), { skin: 'bubble', x: 14, y: 176, width: 226, height: 104 });
  private readonly words = Object.assign(new Label(), {
    style: 'rowTitle',
    fontSize: 23,
    width: 226,
    height: 84,
    y: 4,
    align: 'center',
    valign: 'middle',
    wrap: true,
    lineHeight: 32,
  });

  constructor() {
    super();
    const room = Object.assign(new Image(), ROOM, {
      skin: `ui/investment/showcase-${isEvening() ? 'evening' : 'day'}.png`,
    });
    this.addChild(room);
    this.pieces = NICHES.map(place => this.stand(place));
    // Added after the pieces and before the tags. Within this call the counter follows her,
    // because it has to cover her lower half.
    const explainer = Object.assign(new Image(), EXPLAINER);
    this.addChild(explainer, Object.assign(new Image(), ROOM, { skin: 'ui/investment/counter.png' }));
    this.tags = NICHES.map(({ x, y }) => {
      // Centred on the niche and a little above its floor: the fifth niche is at x 336 + 152 = 488
      // and y 562, so its tag starts at 452 and 544.
      const tag = Object.assign(new Image(), TAG, { x: x - TAG.width / 2, y: y - 18 });
      const style = { style: 'caption', font: 'hky', fontSize: 21, color: '#FFFFFF', align: 'center', text: '上市' };
      tag.addChild(Object.assign(new Label(), style, { width: TAG.width, height: TAG.height - 2 }));
      return this.addChild(tag);
    });
    this.bubble.addChild(this.words);
    this.addChild(this.bubble);
    this.speak();
    this.mouseEnabled = true;
    this.onClick(() => this.speak());
  }

  private stand({ x, y }: (typeof NICHES)[number]) {
    const piece = Object.assign(new Image(), { width: PIECE.width, height: PIECE.height, x, y: y - 4 });
    // The pivot lies at the foot, so x and y place the foot: in the upper row it comes to 372 - 4
    // = 368, and the picture's top to 228.
    piece.pivot.set(PIECE.width / 2, PIECE.ground);
    return this.addChild(piece);
  }

  private speak() {
    // The bare name is the imported function, not this method. The line now in the label is left
    // out of the draw, so the next touch picks a different one.
    speak(this.bubble, this.words, pick(LINES.filter(line => line !== this.words.text))!);
  }

  show(products: readonly InvestmentInfoVO[]) {
    // Goes through the niches, not the products: a niche without a product is cleared, and a
    // seventh product would not be drawn.
    for (const [i, piece] of this.pieces.entries()) {
      const product = products[i];
      piece.skin = product ? pictureOf(product.baseInfo) : '';
      this.tags[i]!.visible = !!product?.hasReward;
    }
  }

  /** Nothing more fits in. */
  shake() {
    // Each tween starts the next while some are left. From 5 down to 0 the box goes to 3, -3, 3,
    // -3, 3 and 0, six moves of 50 ms or 300 ms in all. It ends at x 0, so that has to be its
    // place of rest.
    const to = (node: UIComponent, left: number): void =>
      Tween.to(
        node,
        { x: left ? (left % 2 ? SHAKE : -SHAKE) : 0 },
        SHAKE_MS,
        Ease.linear,
        () => left && to(node, left - 1),
      );
    to(this, 5);
  }
}
