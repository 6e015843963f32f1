import { single, skin } from '../lib/picture.ts';
import { PET_CANVAS, petSvg } from '../scenery/pets/pet.ts';
import { PETS } from '../scenery/pets/pets.ts';
import { CABIN_SEAT, cabinBack, cabinFront, cabinRoof, wheelFairSvg, wheelRimSvg } from '../scenery/small/bigWheel.ts';
import { neighbour } from '../scenery/soulmates/pieces/folk.ts';
import { drawing, oval, times } from '../scenery/tale/paint.ts';

/** Higher than a cabin: one of the passengers does not fit in. */
const BOX = [-80, -74, 160, 230] as const;
const ALPACA = 2400012;
const PENGUIN = 2400008;

const person = (id: number, x: number, size = 0.17) => neighbour(id, CABIN_SEAT.x + x, CABIN_SEAT.y + 24, size);

function pet(id: number, size: number, down = 0, box: readonly number[] = PET_CANVAS) {
  const [x, y, width, height] = box as typeof PET_CANVAS;
  const place = `x="${x * size}" y="${CABIN_SEAT.y + down + y * size}" width="${width * size}" height="${height * size}" `;
  return petSvg(PETS[id]!, `w${id}`).replace(/<svg /, `<svg ${place}`);
}

const cabin = (n: number, passenger: string) => drawing(cabinBack(n) + cabinRoof(n) + passenger + cabinFront(n), BOX);
const tall = (n: number, passenger: string) =>
  drawing(cabinBack(n) + cabinRoof(n, true) + passenger + cabinFront(n), BOX);

const CABINS = [
  () => cabin(0, person(300013, 0)),
  () => tall(1, pet(ALPACA, 0.4, 0)),
  () => cabin(2, person(300059, 0)),
  () => cabin(3, pet(PENGUIN, 0.28, 6)),
  () => cabin(4, person(300001, -22) + person(300030, 22)),
];

/** The wheel on the river bank, its cabins with who sits in them, and the way that an investment goes. */
export const pictures = () => [
  single('ui/cyclicityActivity/fair.png', 1250, () => wheelFairSvg()),
  single('ui/cyclicityActivity/rim.png', 660, wheelRimSvg),
  ...CABINS.map((draw, i) => single(`ui/cyclicityActivity/cabin-${i}.png`, 400, draw)),
  skin('cyclicityActivity/way', [600, 110], () =>
    drawing(
      times(22, i => oval(10 + i * 27.6, 100 - (i / 21) ** 1.3 * 88, 7.5, 6.5, '#f4b878')),
      [0, 0, 600, 110],
    ),
  ),
];
