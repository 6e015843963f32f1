import { playMoment } from '@/game/view/draw/moment';
import { Box, type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { type OpenCard, PLACES } from '../flopRules';
import { BEST, type Face, FlopCard } from './FlopCard';

const COLUMNS = 4;
const FIRST = { x: 117, y: 528 };
const STEP = { x: 172, y: 208 };
const MIDDLE = { x: 375, y: 736 };
const spotOf = (place: number) => ({
  x: FIRST.x + ((place - 1) % COLUMNS) * STEP.x,
  y: FIRST.y + Math.floor((place - 1) / COLUMNS) * STEP.y,
});

const NEXT_MS = 70;
const TURN_MS = 300;
const LOOK_MS = 500;
const GREAT_MS = 900;
const GATHER_MS = 300;
const DEAL_MS = 40;

export type Turned = OpenCard & Face;

/** The twelve cards. */
export class FlopTable extends Box {
  private readonly cards = PLACES.map(place => {
    const card = this.addChild(new FlopCard());
    card.position.set(spotOf(place).x, spotOf(place).y);
    return card;
  });

  /** Shows a deck with what is open; a tap on any other card picks its place. */
  show(stageId: number, open: readonly Turned[], pick: (place: number, event: ClickEvent) => void) {
    for (const [i, card] of this.cards.entries()) {
      const face = open.find(({ place }) => place === i + 1);
      card.position.set(spotOf(i + 1).x, spotOf(i + 1).y);
      card.scale.set(1);
      if (face) card.open(face);
      else {
        card.close(stageId);
        card.onClick(event => pick(i + 1, event));
      }
    }
  }

  /** One card after another; who has turned a great one has time to look at it. */
  turn(turned: readonly Turned[]) {
    const steps = turned.map((face, i) => [i * NEXT_MS, () => this.cards[face.place - 1]!.turn(face)] as const);
    const isGreat = turned.some(({ grade }) => grade === BEST);
    const end = steps.at(-1)![0] + TURN_MS + (turned.length > 1 ? LOOK_MS : 0) + (isGreat ? GREAT_MS : 0);
    return playMoment(this, [...steps, [end, () => {}]], () => {
      for (const face of turned) this.cards[face.place - 1]!.open(face);
    });
  }

  /** The cards slide together; the next deck is dealt by `show`, one card after another. */
  deal(show: () => void) {
    if (wantsStillness()) return show();
    for (const card of this.cards) Tween.to(card, MIDDLE, GATHER_MS, Ease.quadIn);
    this.timer.once(GATHER_MS + 1, () => {
      show();
      Sound.play('cardDealt');
      for (const [i, card] of this.cards.entries()) {
        card.position.set(MIDDLE.x, MIDDLE.y);
        this.timer.once(i * DEAL_MS, () => Tween.to(card, spotOf(i + 1), GATHER_MS));
      }
    });
  }
}
