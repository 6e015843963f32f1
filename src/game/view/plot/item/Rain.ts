/*
 * Shows rain as one tiled sheet sliding down in an endless loop, which the falls setter starts and
 * stops.
 */
import { Box, Ease, Image, Tween } from '@/qj/engine';

const SHEET = { width: 320, height: 640 };
const STAGE = { width: 1000, height: 1750 };
/** The wind, in degrees. */
const SLANT = 6;
const FALL_MS = 560;

/** It rains on all that lies behind, as long as this is shown. */
export class Rain extends Box {
  private readonly sheets = this.addChild(new Image());

  constructor() {
    super();
    Object.assign(this.sheets, { skin: 'ui/plot/rain.png', tile: true, x: -125 });
    Object.assign(this.sheets, { width: STAGE.width + SHEET.width, height: STAGE.height + 2 * SHEET.height });
    this.angle = SLANT;
    this.mouseEnabled = false;
    this.visible = false;
  }

  set falls(value: boolean) {
    // Setting the same value twice must not start a second loop.
    if (value === this.visible) return;
    this.visible = value;
    if (value) this.fall();
    else Tween.clear(this.sheets);
  }

  private fall() {
    // Sliding from -1280 to -640 moves by one tile, so the jump back goes unseen.
    this.sheets.y = -2 * SHEET.height;
    Tween.to(this.sheets, { y: -SHEET.height }, FALL_MS, Ease.linear, () => this.fall());
  }
}
