import { single } from '../lib/picture.ts';
import { HALLS, showHall } from '../scenery/wardrobe/showHall.ts';

/** The first place is the player's: a tailor's bust waits there until he takes part. */
const hall = (takesPart: boolean) => showHall(HALLS.pearl, [takesPart, true, true, true, true]);

export const pictures = () => [
  single('ui/fashion/hall.png', 900, () => hall(true)),
  single('ui/fashion/hall-free.png', 900, () => hall(false)),
];
