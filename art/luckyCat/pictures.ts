/*
 * Lists twelve pictures of a cat, three levels by four moods, and its paw as a thirteenth. The
 * level names the atlas, so the four moods of one level share it.
 */
import { drawing } from '../lib/paint.ts';
import { skin } from '../lib/picture.ts';
import { type CatMood, catPaw, LUCKY_CAT, luckyCatSvg } from '../scenery/small/luckyCat.ts';

const [, , WIDTH, HEIGHT] = LUCKY_CAT;
const LEVELS = [1, 2, 3] as const;
const MOODS: CatMood[] = ['hello', 'lucky', 'plain', 'done'];
/**
 * The last two numbers are repeated as the size of the paw's skin; change both together.
 */
const PAW_BOX = [-40, -120, 120, 170] as const;

/** The cat in all its sizes and moods, without the paw that waves. */
export const pictures = () => [
  ...LEVELS.flatMap(level =>
    MOODS.map(mood =>
      skin(`luckyCat/${level}-${mood}`, [WIDTH, HEIGHT], () => luckyCatSvg(level, mood), {
        atlas: `luckyCat${level}`,
        density: 0.9,
      }),
    ),
  ),
  skin('luckyCat/paw', [120, 170], () => drawing(catPaw(), PAW_BOX), { density: 1 }),
];
