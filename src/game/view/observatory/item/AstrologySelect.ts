/*
 * Lets three cards rise and sway until one is clicked, then turns that one over while the others
 * fade. choose() lays the cards out and returns a promise; the click runs turn(), which resolves
 * it after the face has been shown and the view has hidden itself. The sway loop is started in the
 * one and cleared in the other.
 */
import { AstrologySelectUI } from '@gen/ui/observatory/AstrologySelectUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Ease, type Image, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const RISE = 180;
const RISE_MS = 320;
const EVERY_MS = 90;
const TURN_MS = 180;
const SHOWN_MS = 600;
const SWAY = 0.05;
const SWAY_MS = 1600;

/** Three cards rise from the ball; the player turns one of them over. */
export class AstrologySelect extends AstrologySelectUI {
  private readonly cards = [this.imgCard1, this.imgCard2, this.imgCard3];
  /**
   * The resting heights are read before anything moves the cards, so that each choose() can start
   * from them again.
   */
  private places = this.cards.map(({ y }) => y);
  private time = 0;

  constructor() {
    super();
    this.visible = false;
    for (const card of this.cards) card.pivot.set(card.width / 2, card.height / 2);
  }

  /** Answers when the chosen card has shown its face; without one it keeps its back. */
  choose(face: string) {
    this.visible = true;
    const isStill = wantsStillness();
    for (const [i, card] of this.cards.entries()) {
      const y = this.places[i]!;
      card.skin = 'observatory/card';
      Object.assign(card, { alpha: 1, y });
      if (isStill) continue;
      Object.assign(card, { alpha: 0, y: y + RISE });
      // The cards set out at 0, 90 and 180 ms, so the last one arrives 500 ms after the start.
      this.timer.once(i * EVERY_MS, () => Tween.to(card, { alpha: 1, y }, RISE_MS, Ease.backOut));
    }
    if (!isStill) this.timer.frameLoop(this.sway);
    return new Promise<void>(done => {
      for (const card of this.cards) UIHelper.bindClick(card, () => this.turn(card, face, done));
    });
  }

  /** They wait for the player, not for the server. */
  private readonly sway = (elapsed: number) => {
    this.time += elapsed;
    for (const [i, card] of this.cards.entries()) {
      card.rotation = SWAY * Math.sin((this.time / SWAY_MS) * 2 * Math.PI + i);
    }
  };

  private turn(card: Image, face: string, done: () => void) {
    this.timer.clear(this.sway);
    Sound.play('cardTurned');
    for (const one of this.cards) {
      one.onClick(null);
      Tween.to(one, { rotation: 0 }, TURN_MS);
      if (one !== card) Tween.to(one, { alpha: 0 }, TURN_MS);
    }
    Tween.to(card.scale, { x: 0 }, TURN_MS);
    this.timer.once(TURN_MS, () => {
      // The skin changes while the card is squeezed to no width, so the swap is not seen.
      card.skin = face || 'observatory/card';
      Tween.to(card.scale, { x: 1 }, TURN_MS);
    });
    // 180 ms to narrow, 180 to widen and 600 to look at it: done() comes 960 ms after the click.
    this.timer.once(TURN_MS * 2 + SHOWN_MS, () => {
      this.visible = false;
      done();
    });
  }
}
