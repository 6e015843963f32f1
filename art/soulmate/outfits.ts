/*
 * Builds a lookup from clothing id to a complete Person, ready to be drawn. Small helpers turn cut
 * and palette numbers into pieces, OUTFITS groups those by soulmate, and DRESSED lays each outfit
 * over the person it belongs to. All of it happens once, as the module loads.
 */
import { clothingId } from '../../ref/soulmates/ids.ts';
import type { Person } from '../people/cast/figure.ts';
import { SOULMATES } from '../people/cast/people.ts';
import { piece } from '../people/pieces.ts';

type Outfit = Pick<Person, 'clothes' | 'wear'>;

// Palettes.
const [BUTTER, MINT, CREAM, CHERRY, NAVY, CORAL, COCOA, NIGHT, PEARL, DENIM, INK] = [
  2, 3, 5, 6, 7, 8, 9, 10, 11, 14, 15,
];
// Cuts.
const [SHIRT, TURTLENECK, KNIT_VEST] = [2, 3, 7];
const TROUSERS = 8;
/**
 * Cut numbers count within one kind of garment: 3 is TURTLENECK for a top but SHORT_JACKET for a
 * coat. Both are plain numbers, so the types will not notice a cut given to the wrong helper.
 */
const [TRENCH, BLAZER, SHORT_JACKET, FUR_COAT, UNIFORM] = [0, 1, 3, 4, 6];
const ROBE = 7;

const top = (cut: number, palette: number) => piece('top', cut, palette);
const trousers = (palette: number) => piece('bottom', TROUSERS, palette);
const coat = (cut: number, palette: number) => piece('coat', cut, palette);
/**
 * One object shared by all the outfits below, so it must not be changed in place.
 */
const shoes = piece('shoes', 4, COCOA);

const pyjamas = (palette: number): Outfit => ({
  clothes: [
    piece('top', SHIRT, palette, { fabric: 'stripe' }),
    piece('bottom', TROUSERS, palette, { fabric: 'stripe' }),
    shoes,
  ],
});

/** What a sailor never takes off. */
const ON_BOARD: Outfit['wear'] = [
  ['headScarf', CHERRY],
  ['hoopEarrings', CORAL],
];

/** Beside what each wears every day, in the order of his texts. */
const OUTFITS: Record<number, Outfit[]> = {
  1: [
    { clothes: [top(KNIT_VEST, CORAL), trousers(INK), shoes] },
    { clothes: [top(TURTLENECK, INK), trousers(INK), coat(TRENCH, BUTTER), shoes] },
    { clothes: [top(SHIRT, PEARL), trousers(INK), coat(BLAZER, INK), shoes], wear: [['bowTie', CHERRY]] },
    { clothes: [piece('dress', ROBE, DENIM), shoes] },
    pyjamas(DENIM),
  ],
  2: [
    { clothes: [piece('top', SHIRT, CORAL, { fabric: 'flower' }), trousers(CREAM), shoes], wear: ON_BOARD },
    { clothes: [top(SHIRT, CREAM), trousers(NAVY), shoes], wear: [['lampCloak', BUTTER], ...ON_BOARD] },
    { clothes: [top(SHIRT, PEARL), trousers(PEARL), coat(UNIFORM, NAVY), shoes], wear: [['hoopEarrings', CORAL]] },
    { clothes: [top(SHIRT, CREAM), trousers(NAVY), shoes], wear: [['redSash', CHERRY], ...ON_BOARD] },
    { clothes: [top(SHIRT, CREAM), trousers(COCOA), coat(FUR_COAT, CHERRY), shoes], wear: ON_BOARD },
  ],
  3: [
    { clothes: [piece('dress', ROBE, CREAM), shoes], wear: [['slungHat', MINT]] },
    { clothes: [piece('dress', ROBE, MINT), shoes], wear: [['strawCape', COCOA]] },
    { clothes: [piece('dress', ROBE, BUTTER, { trim: 'gold', rank: 4 }), shoes] },
    { clothes: [piece('dress', ROBE, COCOA, { fabric: 'tartan' }), shoes], wear: [['shawl', CORAL]] },
    pyjamas(MINT),
  ],
  4: [
    { clothes: [top(TURTLENECK, NIGHT), trousers(INK), shoes] },
    { clothes: [top(TURTLENECK, CREAM), trousers(INK), coat(SHORT_JACKET, CHERRY), shoes] },
    { clothes: [top(TURTLENECK, INK), trousers(INK), shoes], wear: [['strawCape', COCOA]] },
    { clothes: [top(SHIRT, PEARL), trousers(INK), shoes] },
    { clothes: [top(SHIRT, CREAM), trousers(COCOA), coat(SHORT_JACKET, DENIM), shoes], wear: [['slungHat', CORAL]] },
  ],
};

/** The soulmates in all that they wear, by the ids of the clothes. */
export const DRESSED: Record<number, Person> = Object.fromEntries(
  Object.entries(SOULMATES).flatMap(([id, person]) => {
    const everyDay = { clothes: person.clothes, wear: person.wear };
    // The everyday clothes take number 1 and the first entry of OUTFITS takes 2, so inserting an
    // outfit shifts the ids after it. A soulmate without an entry in OUTFITS makes the spread
    // throw on load. An outfit that leaves out wear overwrites the person's own with undefined, so
    // nothing worn every day carries over; that is why ON_BOARD is listed again and again.
    return [everyDay, ...OUTFITS[Number(id)]!].map(({ clothes, wear }, i) => [
      clothingId(Number(id), i + 1),
      { ...person, clothes, wear },
    ]);
  }),
);
