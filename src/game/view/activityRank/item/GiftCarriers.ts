import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { HE, hostSkin, SHE } from '../hosts';
import { Speech } from './Speech';

const STALLS = { x: -125, y: 150, width: 1000, height: 520 };
const FIGURE = { width: 240, height: 313 };
/** Soles of the two; the pole lies on their shoulders. */
const CARRIERS = [
  { id: HE, x: 152, y: 636 },
  { id: SHE, x: 598, y: 636 },
];
const SOLES = 296;
const GIFT = { x: 235, y: 284 };
const TAG = { x: 375, y: 456, width: 180, height: 138, angle: -2 };
const DIP = 14;
const DIP_MS = 130;
const HOP = 30;
const FLIP_MS = 90;

/** What is shouted before each purchase, by turns, and when the basket is empty. */
const HAGGLING = [
  '六折！小声点，她还没醒。',
  '醒了。五折。',
  '四折，筐也送！',
  '筐是我编的。三折。',
  '两折！……慢着，这不是同一筐吗？',
  '筐空了，杠还在肩上。走，抬回家。',
];

/** Two people carry a gift on one pole, and the price gives in. */
export class GiftCarriers extends Box {
  private readonly load = new Box();
  private readonly gift = Object.assign(new Image(), { ...GIFT, skin: 'activityRank/gift' });
  private readonly tag = new Box();
  private readonly price = Object.assign(new Label(), {
    ...{ style: 'damage', fontSize: 62, strokeColor: '#FFF6DC', stroke: 8, color: '#D23A2E' },
    ...{ x: 22, y: 26, width: 150, height: 84, align: 'center' as const },
  });
  private readonly voices = [
    Object.assign(new Speech(), { widest: 270 }),
    Object.assign(new Speech(), { widest: 270, pointsRight: true }),
  ];
  private known = { basket: 0, bought: 0 };

  constructor() {
    super();
    const { x, y, width, height, angle } = TAG;
    this.tag.addChild(Object.assign(new Image(), { skin: 'activityRank/tag', width, height }), this.price);
    this.tag.pivot.set(85, 80);
    Object.assign(this.tag, { x, y, angle });
    this.load.addChild(Object.assign(new Image(), { skin: 'activityRank/pole', y: 505 }), this.gift, this.tag);
    this.addChild(Object.assign(new Image(), { ...STALLS, skin: 'ui/activityRank/stalls.png' }), this.load);
    for (const { id, x: at, y: floor } of CARRIERS) {
      const figure = this.addChild(Object.assign(new Image(), { ...FIGURE, skin: hostSkin('carry', id) }));
      figure.position.set(at - FIGURE.width / 2, floor - SOLES);
    }
    this.addChild(...this.voices);
  }

  /** How often which basket was bought, and what its price is called now. */
  setData(basket: number, bought: number, price: string) {
    const isBargain = basket === this.known.basket && bought > this.known.bought;
    this.known = { basket, bought };
    if (isBargain && !wantsStillness()) this.giveIn(price);
    else this.price.text = price;
    // The last two lines stay.
    for (const [side, voice] of this.voices.entries()) {
      const line = bought % 2 === side ? bought : bought - 1;
      voice.say(HAGGLING[line] ?? '');
      voice.x = side ? this.width - voice.width - 16 : 16;
      voice.y = (side ? 304 : 332) - voice.height;
    }
  }

  /** The pole bends, the gift hops, and its tag turns over. */
  private giveIn(price: string) {
    const { load, gift, tag } = this;
    Tween.to(load, { y: DIP }, DIP_MS, Ease.quadOut, () => Tween.to(load, { y: 0 }, DIP_MS * 2, Ease.backOut));
    Tween.to(gift, { y: GIFT.y - HOP }, DIP_MS, Ease.quadOut, () =>
      Tween.to(gift, { y: GIFT.y }, DIP_MS * 1.5, Ease.quadIn),
    );
    Tween.to(tag.scale, { x: 0 }, FLIP_MS, Ease.quadIn, () => {
      this.price.text = price;
      Tween.to(tag.scale, { x: 1 }, FLIP_MS, Ease.quadOut);
    });
  }
}
