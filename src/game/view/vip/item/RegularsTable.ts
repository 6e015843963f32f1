import { RegularsTableUI } from '@gen/ui/vip/item/RegularsTableUI';
import { Image, wantsStillness } from '@/qj/engine';

const BREATH_MS = 3000;
const BREATH = 0.035;
const DROPS = 16;
const DROP = { width: 2.5, height: 18 };
/** The panes of the window; behind the table nobody sees a drop end. */
const WINDOW = { x: 172, width: 300, top: 22, height: 118 };
const FALL_MS = 620;

/** The table by the window that is kept for a regular: rain falls outside, a cat sleeps. */
export class RegularsTable extends RegularsTableUI {
  private time = 0;

  constructor() {
    super();
    if (wantsStillness()) return;
    for (let i = 0; i < DROPS; i++) {
      const drop = this.boxRain.addChild(new Image());
      Object.assign(drop, { skin: 'white', ...DROP, alpha: 0.5, x: WINDOW.x + (WINDOW.width * i) / DROPS });
    }
    this.timer.frameLoop(this.live);
  }

  private readonly live = (elapsed: number) => {
    this.time += elapsed;
    this.boxCat.scale.y = 1 + Math.sin((this.time / BREATH_MS) * Math.PI * 2) * BREATH;
    for (const [i, drop] of this.boxRain.children.entries())
      drop.y = WINDOW.top + WINDOW.height * ((this.time / FALL_MS + i * 0.37) % 1);
  };
}
