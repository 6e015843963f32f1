/*
 * Draws one fish with its leaf, goods and price tag, and moves the fish. show() sets the look from
 * the offer and notes whether anything is left. The motion runs on its own: swimIn() ends in
 * settle(), which either starts the endless drift or puts the fish to sleep, and leap() comes back
 * to settle() too. The fish's resting place is always read from water, not from where it happens
 * to be.
 */
import type { Offer } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import type { PuckyRef } from '../puckyRules';

const LEAF = { width: 300, height: 240 };
const FISH = { width: 180, height: 284 };
/** The middle of a fish on its picture. */
const MIDDLE = { x: 90, y: 124 };
const GOODS = 70;
const PLATE = { skin: 'plate', width: 168, height: 44, x: -84, y: 32 };

const DRIFT = 8;
const DRIFT_MS = 3000;
/** Below the middle of its leaf. */
const UNDER = 34;
const LEAP = 60;
const LEAP_MS = 300;

export interface Water {
  leaf: [x: number, y: number];
  fish: [x: number, y: number];
  turn: number;
  size: number;
}

/** A fish, and the leaf with what it sells. */
export class KoiStall extends Box {
  private readonly fish = Object.assign(new Image(), FISH);
  private readonly leaf = new Box();
  private readonly pad = Object.assign(new Image(), LEAF);
  private readonly goods = [0, 1].map(() => Object.assign(new Image(), { width: GOODS, height: GOODS }));
  private readonly price = new Box();
  private readonly cost = Object.assign(new Label(), { style: 'rowTitle', fontSize: 24, x: 113, height: 40 });
  private isEmpty = false;
  private readonly gem = Object.assign(new Image(), { skin: 'icon/gem-stone', x: 84, y: 8, width: 26, height: 26 });

  constructor(
    readonly ref: PuckyRef,
    private readonly water: Water,
  ) {
    super();
    const { leaf, fish, turn, size } = water;
    this.fish.skin = `pucky/${ref.koi}`;
    // With the pivot in its middle, the fish is placed, turned and scaled around that point.
    this.fish.pivot.set(MIDDLE.x, MIDDLE.y);
    this.fish.position.set(...fish);
    this.fish.scale.set(size);
    this.fish.angle = turn;
    this.leaf.position.set(...leaf);
    // The leaf's zero point is its middle, so the pad starts at -150, -120; goods and plate count
    // from there as well.
    this.pad.position.set(-LEAF.width / 2, -LEAF.height / 2);
    const items = ItemUtils.design2itemList(ref.reward);
    for (const [i, image] of this.goods.entries()) {
      // There are two images whatever the reward holds: a single item is shown twice, and there
      // must be at least one.
      image.skin = (items[i] ?? items[0]!).getItemIcon();
      image.position.set(-GOODS + i * GOODS * 0.94, -50 + i * 8);
      image.angle = i ? 6 : -5;
    }
    const plate = Object.assign(new Image(), PLATE);
    const name = { style: 'rowTitle', fontSize: 22, text: ref.name, x: 14, width: 70, maxWidth: 70, height: 40 };
    plate.addChild(Object.assign(new Label(), name), this.price);
    this.price.addChild(this.gem, this.cost);
    this.leaf.addChild(this.pad, ...this.goods, plate);
    this.addChild(this.fish, this.leaf);
  }

  onPick(pick: () => void) {
    for (const node of [this.fish, this.pad]) {
      node.mouseEnabled = true;
      node.onClick(pick);
    }
  }

  show(isChosen: boolean, { left, cost }: Offer) {
    const [price] = ItemUtils.design2itemList(cost);
    // Kept for settle(), which runs later, at the end of a tween.
    this.isEmpty = !left;
    this.pad.skin = isChosen ? 'pucky/leaf-on' : 'pucky/leaf';
    for (const image of this.goods) image.visible = left > 0;
    this.gem.visible = !!price && left > 0;
    // Without the gem the text moves left into its room.
    this.cost.x = this.gem.visible ? 113 : 92;
    this.cost.text = !left ? '空了' : price ? `${price.count}` : '送你';
    this.cost.color = !left ? '#94674A' : price ? '' : '#1EA009';
  }

  /** Comes up from below, and drifts from then on. */
  swimIn(after: number, ms: number) {
    const [, y] = this.water.fish;
    // For those who want stillness, the fish stays where the constructor has put it.
    if (wantsStillness()) return;
    this.fish.y = y + 900;
    this.timer.once(after + 1, () => Tween.to(this.fish, { y }, ms, Ease.quadOut, this.settle));
  }

  /** Who has sold everything sleeps under the leaf. */
  private readonly settle = () => {
    // A drift begun before a leap may still be running and would call itself on beside the new
    // one. Whether the fish is sold out is read only now, so a show() during the leap still
    // counts.
    Tween.clear(this.fish);
    if (!this.isEmpty) return this.drift(1);
    const [x, y] = this.water.leaf;
    Tween.to(this.fish, { x, y: y + UNDER, angle: 0 }, DRIFT_MS / 2, Ease.quadInOut);
  };

  /**
   * Swings by turns to both sides of the resting place: from x 148 and turn -14 it goes to 156 and
   * -11, then to 140 and -17, and so on. Since y is left alone, a leap can happen meanwhile.
   */
  private drift(way: number) {
    const [x] = this.water.fish;
    Tween.to(this.fish, { x: x + way * DRIFT, angle: this.water.turn + way * 3 }, DRIFT_MS, Ease.quadInOut, () =>
      this.drift(-way),
    );
  }

  /** Thanks for a purchase. */
  leap() {
    const [, y] = this.water.fish;
    const { size } = this.water;
    // Index 0 puts the rays behind fish and leaf. They fade for 900 ms, longer than the 600 ms of
    // the leap, and then remove themselves.
    const ring = this.addChildAt(Object.assign(new Image(), { skin: 'rays', width: 260, height: 260, alpha: 0.8 }), 0);
    ring.position.set(this.water.fish[0] - 130, y - 130);
    Tween.to(ring, { alpha: 0 }, LEAP_MS * 3, Ease.quadIn, () => ring.destroy());
    const scale = this.fish.scale as { x: number; y: number };
    Tween.to(scale, { x: size * 1.2, y: size * 1.2 }, LEAP_MS);
    Tween.to(this.fish, { y: y - LEAP }, LEAP_MS, Ease.quadOut, () => {
      Tween.to(scale, { x: size, y: size }, LEAP_MS);
      Tween.to(this.fish, { y }, LEAP_MS, Ease.quadIn, this.settle);
    });
  }
}
