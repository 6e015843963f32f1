/*
 * A card with two faces: first a way with its button, then the reward that lay on it. showWay has
 * to come first, since it hides the parts that reveal shows later. Nothing here brings the first
 * face back.
 */
import { WayItemUI } from '@gen/ui/silkRoad/item/WayItemUI';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween, wantsStillness } from '@/qj/engine';

const TURN_MS = 150;

/** One of three ways; afterwards, what lay on it. */
export class WayItem extends WayItemUI {
  showWay(text: string, skin: string, choose: () => void) {
    this.imgWay.skin = skin;
    this.btnWay.label = this.lbCaption.text = text;
    this.btnWay.onClick(choose);
    this.lbCaption.visible = this.listReward.visible = this.imgMark.visible = false;
  }

  /** Turns over, after a while. */
  reveal(reward: ItemVO[], isChosen: boolean, delay: number) {
    // Swaps the faces in one go, either directly or in the middle of the turn.
    const show = () => {
      this.imgWay.visible = this.btnWay.visible = false;
      this.lbCaption.visible = this.listReward.visible = this.imgMark.visible = true;
      this.listReward.array = reward;
      this.imgMark.skin = `ui/silkRoad/sczl_03${isChosen ? '' : '_1'}.png`;
      this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    };
    if (wantsStillness()) return show();
    // Lets the card narrow towards its middle.
    this.origin.set(this.width / 2, this.height / 2);
    this.timer.once(delay, () =>
      Tween.to(this.scale, { x: 0.02 }, TURN_MS, Ease.quadIn, () => {
        // The card is only 2% wide now, so the swap is hardly seen.
        show();
        Tween.to(this.scale, { x: 1 }, TURN_MS, Ease.quadOut);
      }),
    );
  }
}
