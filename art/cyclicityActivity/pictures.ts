import { box, drawing, oval, times } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { PET_CANVAS, petSvg } from '../scenery/pets/pet.ts';
import { PETS } from '../scenery/pets/pets.ts';
import { CABIN_SEAT, cabinBack, cabinFront, cabinRoof, wheelFairSvg, wheelRimSvg } from '../scenery/small/bigWheel.ts';
import { neighbour } from '../scenery/soulmates/pieces/folk.ts';

/** Higher than a cabin: one of the passengers does not fit in. */
const BOX = [-80, -74, 160, 230] as const;
const ALPACA = 2400012;
const PENGUIN = 2400008;

const person = (id: number, x: number) => neighbour(id, CABIN_SEAT.x + x, CABIN_SEAT.y + 24, 0.17);

/** A pet on its seat, or the part of it between two heights, raised a little. */
function pet(id: number, size: number, { from = PET_CANVAS[1] as number, to = 20, up = 0 } = {}) {
  const [x, , width] = PET_CANVAS;
  const place = [x * size, CABIN_SEAT.y + from * size - up, width * size, (to - from) * size];
  const [left, top, wide, high] = place;
  const view = `x="${left}" y="${top}" width="${wide}" height="${high}" viewBox="${x} ${from} ${width} ${to - from}"`;
  return petSvg(PETS[id]!, `w${id}`).replace(/<svg [^>]*>/, `<svg xmlns="http://www.w3.org/2000/svg" ${view}>`);
}

const CHIN = -108;
/** Its neck goes through the roof. */
const alpaca = () =>
  drawing(
    [
      cabinBack(1),
      pet(ALPACA, 0.4, { from: CHIN }),
      box(-15, 20, 30, 42, '#f4dcd8', 8),
      cabinRoof(1, true),
      pet(ALPACA, 0.4, { to: CHIN, up: 27 }),
      cabinFront(1),
    ].join(''),
    BOX,
  );

const cabin = (n: number, passenger: string) => drawing(cabinBack(n) + cabinRoof(n) + passenger + cabinFront(n), BOX);

const CABINS = [
  () => cabin(0, person(300013, 0)),
  alpaca,
  () => cabin(2, person(300059, 0)),
  () => cabin(3, pet(PENGUIN, 0.28, { up: -6 })),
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
