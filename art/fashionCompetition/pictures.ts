import { single } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import { HALLS, showHall } from '../scenery/wardrobe/showHall.ts';

const { drape } = HALLS.pearl;
const FOLD = 50;

/** Wide and tall screens see the curtain around the hall. */
const curtain = () =>
  `<defs><linearGradient id="fold"><stop stop-color="#6f97dd"/><stop offset=".4" stop-color="#a4c3f6"/><stop offset="1" stop-color="${drape}"/></linearGradient></defs>` +
  Array.from(
    { length: 1000 / FOLD },
    (_, i) => `<rect x="${i * FOLD - 125}" y="-420" width="${FOLD + 1}" height="1400" fill="url(#fold)"/>`,
  ).join('');

/** The first place is the player's: a tailor's bust waits there until he takes part. */
const hall = (takesPart: boolean) =>
  svg([-125, -420, 1000, 1400], curtain() + showHall(HALLS.pearl, [takesPart, true, true, true, true]));

export const pictures = () => [
  single('ui/fashion/hall.png', 900, () => hall(true)),
  single('ui/fashion/hall-free.png', 900, () => hall(false)),
];
