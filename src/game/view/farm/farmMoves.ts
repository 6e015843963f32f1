import { type Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import type { FarmLandItem } from './item/FarmLandItem';

/** From the corner of a land to its middle. */
const MIDDLE = { x: 102, y: 70 };
/** The door of the house: there the harvest goes. */
const DOOR = { x: 375, y: 600 };
const PLANT = 92;
const PLANTS = [-60, -20, 20, 60];
const LANDS_APART = 60;
const PLANTS_APART = 50;
const POP_MS = 160;
const FLY_MS = 450;
const PACKET = 84;
const TIP = (40 * Math.PI) / 180;
const TIP_MS = 200;
const SEEDS = 3;
const SEED = 12;
const FALL = 70;
const FALL_MS = 260;

function put(layer: Box, skin: string, size: number, x: number, y: number) {
  const image = Object.assign(new Image(), { skin, width: size, height: size, x, y });
  image.pivot.set(size / 2);
  return layer.addChild(image);
}

/** The packet tips over the land, and three seeds fall out. */
export function sow(layer: Box, land: FarmLandItem, seedRefId: number) {
  if (wantsStillness()) return;
  const [x, y] = [land.x + MIDDLE.x, land.y + MIDDLE.y - FALL];
  const packet = put(layer, `ui/item/farm/${seedRefId}.png`, PACKET, x - PACKET / 2, y);
  Tween.to(packet, { rotation: TIP }, TIP_MS, Ease.quadOut, () => {
    for (let i = 0; i < SEEDS; i++) {
      const seed = put(layer, 'farm/seed', SEED, x + (i - 1) * 18, y + 10);
      Tween.to(seed, { y: y + FALL }, FALL_MS, Ease.quadIn, () => seed.destroy());
    }
    Tween.to(packet, { alpha: 0 }, FALL_MS, Ease.quadIn, () => packet.destroy());
  });
}

/** Ripe plants jump out of the ground and into the house, one land after the other. */
export function reap(layer: Box, lands: readonly FarmLandItem[]) {
  if (wantsStillness()) return;
  for (const [i, land] of lands.entries())
    for (const [j, aside] of PLANTS.entries()) {
      const plant = put(layer, `ui/farm/plant/${land.seedRefId}.png`, PLANT, land.x + MIDDLE.x + aside, land.y + 40);
      plant.timer.once(i * LANDS_APART + j * PLANTS_APART, () =>
        Tween.to(plant.scale, { x: 1.2, y: 1.2 }, POP_MS, Ease.backOut, () =>
          Tween.to(plant, DOOR, FLY_MS, Ease.quadIn, () => plant.destroy()),
        ),
      );
    }
}
