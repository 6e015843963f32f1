/*
 * Builds the scenery behind a battle from the pictures the report leads to, and keeps it moving.
 * setData() adds street and stall, then lanterns and petals unless stillness is wanted. Everything
 * is placed in the street picture's own measures, and cover() scales the whole node, so it may be
 * called again for each new size.
 */
import type { net } from '@gen/net';
import { Box, Image, wantsStillness } from '@/qj/engine';
import { placePictures } from '../fightPictures';

const STREET = { width: 1000, height: 1334 };
const STALL = { width: 580, height: 362, x: 500 - 290 * 0.84, y: 480 - 340 * 0.84 };
const STALL_SCALE = 0.84;
/** At the sides, on the picture of the street. */
const LANTERNS = [152, 848];
const LANTERN = { width: 152, height: 152, y: 96 };
const LANTERN_SCALE = 1.25;
const SWING = 0.05;
const SWING_MS = 2600;
const PETALS = ['#FFD65A', '#FF9DB8', '#FFFDF4', '#8FE0D0', '#FF8A6A', '#FFD65A', '#FF9DB8', '#8FE0D0', '#FF8A6A'];

/** Where two teams meet: a street with the rivals' stall, lanterns that swing, paper petals in the air. */
export class FightStreet extends Box {
  private time = 0;

  setData(report: net.CmdBattleResultInfo) {
    const { street, stall } = placePictures(report);
    const stand = Object.assign(new Image(), { skin: stall, ...STALL });
    stand.scale.set(STALL_SCALE);
    this.addChild(Object.assign(new Image(), { skin: street, ...STREET }), stand);
    if (!wantsStillness()) this.live();
  }

  /** Fills the stage, whatever its shape. */
  cover(width: number, height: number) {
    // The larger ratio leaves no gap, and what is too wide is cut equally at both sides: on 750 by
    // 1334 the scale is 1 and x is -125.
    const scale = Math.max(width / STREET.width, height / STREET.height);
    this.scale.set(scale);
    this.x = (width - STREET.width * scale) / 2;
  }

  private live() {
    const lanterns = LANTERNS.map(x => {
      const lantern = Object.assign(new Image(), { skin: 'fight/lantern', ...LANTERN, x });
      // It hangs from the ring above its cap.
      lantern.pivot.set(LANTERN.width / 2, LANTERN.height * 0.3);
      lantern.scale.set(LANTERN_SCALE);
      return this.addChild(lantern);
    });
    const petals = PETALS.map(color => this.addChild(Object.assign(new Image(), { skin: 'fight/petal', color })));
    this.timer.frameLoop(elapsed => {
      this.time += elapsed;
      lanterns.forEach((lantern, i) => {
        lantern.rotation = SWING * Math.sin((this.time / SWING_MS) * 2 * Math.PI + i);
      });
      petals.forEach((petal, i) => {
        // Falls at 30 to 66 units a second, depending on the index, and starts again at the top.
        // The offset of 171 spreads the petals over the height.
        petal.y = (this.time * (0.03 + 0.012 * (i % 4)) + i * 171) % STREET.height;
        petal.x = 140 + ((i * 97) % 720) + 30 * Math.sin(this.time / 900 + i * 1.7);
        petal.rotation = Math.sin(this.time / 700 + i * 1.7);
      });
    });
  }
}
