/*
 * Shows one card, which starts face down and turns over the first time its data says it is open.
 * Suit and number are written at once, but they stay unseen until turn shows boxFace halfway
 * through.
 */
import { net } from '@gen/net';
import { PokerItemUI } from '@gen/ui/soulmateGame/item/PokerItemUI';
import { Ease, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const { diamond, heart } = net.PokerSuit;
const LETTERS: Record<number, string> = { 1: 'A', 11: 'J', 12: 'Q', 13: 'K' };
const TURN_MS = 200;

/** A playing card, open or face down. */
export class PokerItem extends PokerItemUI {
  private isOpen = false;

  constructor() {
    super();
    this.origin.set(this.width / 2, this.height / 2);
    this.boxFace.visible = false;
  }

  setData({ pokerSuit, number, visual }: net.ICmdPoker) {
    // Compares with the state before this call, so isOpen is set afterwards; otherwise the card
    // would never turn.
    if (visual && !this.isOpen) this.turn();
    this.isOpen = visual;
    this.lbNumber.text = LETTERS[number] ?? `${number}`;
    this.lbNumber.color = pokerSuit === diamond || pokerSuit === heart ? '#E8454F' : '#352A5C';
    // Looks up the name of the suit in the enum, so a heart gets 'soulmateGame/heart'.
    this.imgSmall.skin = this.imgSuit.skin = `soulmateGame/${net.PokerSuit[pokerSuit]}`;
  }

  private turn() {
    Sound.play('cardTurned');
    Tween.to(this.scale, { x: 0 }, TURN_MS / 2, Ease.quadIn, () => {
      this.imgCard.skin = 'soulmateGame/face';
      this.boxFace.visible = true;
      Tween.to(this.scale, { x: 1 }, TURN_MS / 2, Ease.quadOut);
    });
  }
}
