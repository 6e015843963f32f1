import { PlotItemUI } from '@gen/ui/soulmate/item/PlotItemUI';
import { PlotFigure } from '@/game/view/plot/item/PlotFigure';
import { speak } from '@/game/view/talent/liveliness';

const SCALE = 0.5;
/** Of the box: his middle, and the top of his canvas. */
const PLACE = { x: 108, y: -20 };

/** Somebody looks into the picture and says a word. */
export class PlotItem extends PlotItemUI {
  private figure?: PlotFigure;

  constructor() {
    super();
    // Its tail points to him.
    this.imgBubble.scale.x = -1;
  }

  /** `icon` is his id as dialogues have it. */
  setData(icon: string, text: string, mood = '') {
    if (this.figure?.icon !== icon) {
      this.figure?.destroy();
      const figure = this.boxMan.addChild(new PlotFigure(icon));
      figure.scale.set(SCALE);
      // It is scaled from its feet up.
      figure.x = PLACE.x - figure.width / 2;
      figure.y = PLACE.y - figure.height * (1 - SCALE);
      this.figure = figure;
    }
    this.figure.mood = mood;
    if (this.lbSpeech.text !== text) speak(this.boxSpeech, this.lbSpeech, text);
  }
}
