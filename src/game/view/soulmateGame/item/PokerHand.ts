import type { net } from '@gen/net';
import { Box, Ease, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { PokerItem } from './PokerItem';

/** From card to card; many of them lie closer. */
const STEP = 78;
const CARD = 118;
/** Where cards come from, and how they follow each other. */
const DECK = { x: 560, y: 160 };
const SLIDE_MS = 260;
const APART_MS = 90;

/** The cards of somebody, in the middle of their place. New ones slide in. */
export class PokerHand extends Box {
  private cards: PokerItem[] = [];

  show(hand: readonly net.ICmdPoker[]) {
    if (this.destroyed) return;
    for (const card of this.cards.splice(hand.length)) card.destroy();
    const step = Math.min(STEP, (this.width - CARD) / Math.max(hand.length - 1, 1));
    const left = (this.width - CARD - (hand.length - 1) * step) / 2;
    let coming = 0;
    hand.forEach((poker, i) => {
      const at = { x: left + i * step, y: 0 };
      const known = this.cards[i];
      const card = known ?? this.addChild(new PokerItem());
      this.cards[i] = card;
      if (known) {
        card.setData(poker);
        Tween.to(card, at, SLIDE_MS, Ease.quadOut);
        return;
      }
      card.position.set(DECK.x, DECK.y);
      card.timer.once(coming++ * APART_MS, () => {
        Sound.play('cardDealt');
        Tween.to(card, at, SLIDE_MS, Ease.quadOut, () => card.setData(poker));
      });
    });
  }

  /** Before a new game. */
  clearCards() {
    for (const card of this.cards.splice(0)) card.destroy();
  }
}
