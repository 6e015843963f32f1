import sharp from 'sharp';
import { fitted, rasterise } from '../lib/raster.ts';
import { CANVAS, pieceSvg } from '../people/model.ts';
import { type Garment, garmentLook, suitOf } from '../people/wardrobe.ts';

const SIZE = 140;
const GAP = 8;

/** Shoes and earrings lie close together, not as far apart as they are worn. */
async function together(pair: Buffer, density: number) {
  const half = { top: 0, width: (CANVAS[2] / 2) * density, height: CANVAS[3] * density };
  const shoe = async (left: number) => {
    const side = await sharp(pair)
      .extract({ ...half, left })
      .png()
      .toBuffer();
    return sharp(side).trim({ background: '#0000' }).png().toBuffer({ resolveWithObject: true });
  };
  const [left, right] = await Promise.all([shoe(0), shoe(half.width)]);
  const height = Math.max(left.info.height, right.info.height);
  const width = left.info.width + GAP + right.info.width;
  return sharp({ create: { width, height, channels: 4, background: '#0000' } })
    .composite([
      { input: left.data, left: 0, top: height - left.info.height },
      { input: right.data, left: width - right.info.width, top: height - right.info.height },
    ])
    .png()
    .toBuffer();
}

export async function garmentIcon(garment: Garment) {
  const look = garmentLook(garment);
  // Jewels are tiny on the model.
  const density = look.slot === 'accessory' ? 2 : 1;
  const whole = await rasterise(pieceSvg(look, suitOf(garment).sex), CANVAS[2] * density);
  const pair = look.slot === 'shoes' || garment.cut === 'ear drops';
  return fitted(pair ? together(whole, density) : Promise.resolve(whole), SIZE);
}
