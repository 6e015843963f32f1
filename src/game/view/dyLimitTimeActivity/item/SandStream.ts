import { Box, Image, wantsStillness } from '@/qj/engine';

const GRAINS = 12;
const FALL_MS = 1000;
const SPREAD = 5;
const COLORS = ['#FFF0A8', '#FFC94E', '#F09A44'];

/** The sand in the neck of a glass: so many grains a second fall from top to bottom of this box. */
export class SandStream extends Box {
  private readonly grains = Array.from({ length: GRAINS }, (_, i) => {
    const grain = this.addChild(new Image());
    return Object.assign(grain, { skin: 'white', color: COLORS[i % COLORS.length], width: 4, height: 5 });
  });
  private time = 0;

  override mouseEnabled = false;

  constructor() {
    super();
    this.visible = true;
    if (!wantsStillness()) this.timer.frameLoop(this.run);
  }

  private readonly run = (elapsed: number) => {
    this.time += elapsed;
    for (const [i, grain] of this.grains.entries()) {
      const fallen = (this.time / FALL_MS + i / GRAINS) % 1;
      grain.x = Math.sin(i * 7) * SPREAD * (0.4 + fallen);
      grain.y = fallen * fallen * this.height;
    }
  };
}
