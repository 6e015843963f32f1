import { GameResultUI } from '@gen/ui/soulmateGame/item/GameResultUI';
import { Ease, Tween } from '@/qj/engine';

import { Sound } from '@/sound/Sound';

const POP_MS = 320;

/** How a game has ended, over the board. */
export class GameResult extends GameResultUI {
  constructor() {
    super();
    this.visible = false;
    this.boxResult.origin.set(this.width / 2, this.height / 2);
    // Whoever wants to look at the board again taps it away. It has been told all the same.
    this.boxResult.onClick(() => {
      this.boxResult.visible = false;
    });
  }

  show(text: string, isWon: boolean) {
    if (this.visible) return;
    this.visible = this.boxResult.visible = true;
    Sound.play(isWon ? 'victory' : 'defeat');
    this.lbResult.text = text;
    this.imgLight.skin = `ui/soulmateGame/lyyx_js_${isWon ? 'sl' : 'sb'}_di.png`;
    this.boxResult.scale.set(0.4);
    Tween.to(this.boxResult.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
  }
}
