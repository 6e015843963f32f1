/*
 * Shows four carts with a card beside each and reports the index of a tapped one through onChoose.
 * show fills cards and carts from a list in the order of PLACES, and passBy wraps the fetching of
 * a new list in a roll out and a roll in. Trotting moves the pivot while rolling tweens x, so the
 * two can run at once.
 */
import type { net } from '@gen/net';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { CartCard } from './CartCard';

/** The carts from the farthest to the nearest: where their wheels stand, how large they are, and where their cards hang. */
const PLACES = [
  { x: 240, y: 366, size: 0.74, card: [430, 236] },
  { x: 546, y: 500, size: 0.84, card: [20, 398] },
  { x: 196, y: 682, size: 0.96, card: [430, 542] },
  { x: 556, y: 858, size: 1.08, card: [20, 716] },
] as const;
/**
 * x and y are the pivot within the picture, so a cart of any size stands with this point on its
 * place.
 */
const CANVAS = { width: 320, height: 220, x: 150, y: 200 };
const AWAY = 900;
const ROLL_MS = 400;
const APART_MS = 80;
const TROT_MS = 420;
const TROT = 3;

/** The road on which others come by. A tap chooses one. */
export class CartRoad extends Box {
  onChoose: (index: number) => void = () => {};

  private time = 0;
  private readonly carts: Image[] = PLACES.map(({ x, y, size }, i) => {
    const { width, height } = CANVAS;
    const cart = this.addChild(Object.assign(new Image(), { skin: `superFactory/cart-${i}`, width, height, x, y }));
    cart.pivot.set(CANVAS.x, CANVAS.y);
    cart.scale.set(size);
    cart.mouseEnabled = true;
    cart.onClick(() => this.onChoose(i));
    return cart;
  });
  private readonly cards = PLACES.map(({ card: [x, y] }, i) => {
    const card = this.addChild(Object.assign(new CartCard(), { x, y }));
    card.onClick(() => this.onChoose(i));
    return card;
  });

  constructor() {
    super();
    if (wantsStillness()) return;
    this.timer.frameLoop(elapsed => {
      this.time += elapsed;
      // Each cart starts at another phase, so they do not bob in step; the lift runs from 0 to 3
      // pixels before scaling.
      for (const [i, cart] of this.carts.entries())
        cart.pivot.y = CANVAS.y + TROT * Math.abs(Math.sin((this.time / TROT_MS) * Math.PI + i));
    });
  }

  show(targets: readonly net.CmdSuperFactoryPlunderInfo[], chosen: number, ownPower: number) {
    for (const [i, card] of this.cards.entries()) {
      const target = targets[i];
      card.visible = this.carts[i]!.visible = !!target;
      if (target) card.show(target, i === chosen, ownPower);
    }
  }

  /** Those who were there roll off to the left, and others come from the right. */
  async passBy(renew: () => Promise<unknown>) {
    if (wantsStillness()) return renew();
    this.roll(-AWAY);
    try {
      // The last cart starts after 240 ms and is out at 640 ms; the wait of 400 + 4 × 80 = 720 ms
      // outlasts it, even when renew answers at once.
      await Promise.all([renew(), new Promise(done => setTimeout(done, ROLL_MS + APART_MS * PLACES.length))]);
    } finally {
      // This runs after a failed renew too, so the carts come back and the caller still gets the
      // error. The road may have been destroyed during the wait.
      if (!this.destroyed) {
        // The first cart jumps from -660 to 1140 and then rolls in to 240.
        for (const [i, { x }] of PLACES.entries()) this.carts[i]!.x = x + AWAY;
        this.roll(0);
      }
    }
  }

  private roll(by: number) {
    for (const [i, { x }] of PLACES.entries())
      this.timer.once(i * APART_MS, () => Tween.to(this.carts[i]!, { x: x + by }, ROLL_MS, Ease.quadInOut));
  }
}
