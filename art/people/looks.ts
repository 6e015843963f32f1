/*
 * Works out from a number what a person wears, as a `Look` that the model can draw. `spread`
 * settles the main combination of cut and colours, and a `Lots` seeded with the id settles
 * details. Nothing is stored, so the lengths of the lists, the order of their entries and the
 * order of the draws together decide what a known id looks like.
 */
import { Lots, spread } from './chance.ts';
import { DRESSES } from './clothes/dresses.ts';
import { PALETTES } from './colors.ts';
import { SCENES } from './extras/scenes.ts';
import { EYE_COLORS } from './eyes.ts';
import { FABRICS } from './fabrics.ts';
import { MAKEUPS } from './face.ts';
import { HAIR_COLORS } from './hair/strands.ts';
import { HAIR_STYLES } from './hair/styles.ts';
import type { Look } from './model.ts';
import { type PieceLook, piece } from './pieces.ts';
import { TRIMS } from './trims.ts';

// Places in the lists of cuts.
const GOWNS = [1, 4, 6, 7];
/** Suits of several pieces: cuts of top, bottom, coat and shoes. */
const ENSEMBLES = [
  { top: 3, bottom: 0, coat: 6, shoes: 4 },
  { top: 2, bottom: 5, coat: 1, shoes: 1 },
  { top: 3, bottom: 6, coat: 5, shoes: 4 },
  { top: 0, bottom: 2, coat: 3, shoes: 3 },
];
/**
 * Places in `PALETTES`, used wherever a piece should stay neutral.
 */
const [CREAM, COCOA, PEARL] = [5, 9, 11];

/** A whole suit from its id: pieces that share colours and belong together. `rank` is the star count, 1 to 6. */
export function suitLook(id: number, rank = 3): Look {
  // The prefix keeps a suit and a soulmate with the same number from sharing a seed.
  const lots = new Lots(`suit${id}`);
  // Ids 10000 apart, such as 12 and 10012, get the same cut, palette and weave, but differ in the
  // seed for the rest.
  const [cut, palette, weave] = spread(id % 10000, [
    DRESSES.length + ENSEMBLES.length,
    PALETTES.length,
    FABRICS.length,
  ]) as [number, number, number];
  const pale = palette % 2 ? PEARL : CREAM;
  // The index runs from 1 to 5, so the first trim is never picked here.
  const trim = TRIMS[1 + ((id * 5 + palette) % 5)]!;
  const fabric = FABRICS[weave]!;
  // Cuts from `DRESSES.length` up mean ensembles, so the list of dresses has to stay longer than 7
  // for the gowns to be dresses.
  const gown = GOWNS.includes(cut);
  const pieces: PieceLook[] = [
    piece('hair', lots.below(HAIR_STYLES.f.length), lots.below(HAIR_COLORS.length), {
      ribbon: PALETTES[palette]!.accent,
    }),
    piece('makeup', lots.below(MAKEUPS.length), lots.below(EYE_COLORS.length)),
  ];
  if (cut < DRESSES.length) {
    pieces.push(
      piece('dress', cut, palette, { fabric: gown ? 'plain' : fabric, trim, rank }),
      piece('shoes', gown ? 1 : lots.of([0, 5, 1, 3]), gown ? palette : pale),
    );
  } else {
    const row = cut - DRESSES.length;
    // The shoe colours below are listed by the same row, so a new ensemble needs a fifth entry
    // there too; the `!` would hide its absence from the type check.
    const ensemble = ENSEMBLES[row]!;
    // Rows 1 and 3 put colour, fabric and trim on the bottom; rows 0 and 2 keep it pale and plain
    // with a band.
    const colorful = row % 2 > 0;
    pieces.push(
      piece('top', ensemble.top, pale),
      piece('bottom', ensemble.bottom, colorful ? palette : pale, {
        fabric: colorful ? fabric : 'plain',
        trim: colorful ? trim : 'band',
        rank,
      }),
      piece('coat', ensemble.coat, palette),
      piece('shoes', ensemble.shoes, [pale, palette, COCOA, COCOA][row]!),
    );
  }
  // A gown stops at the first condition and takes no draw for socks.
  if (!gown && lots.chance(0.6)) pieces.push(piece('socks', lots.of([1, 0, 2]), pale));
  pieces.push(piece('accessory', lots.of(gown ? [3, 7, 5, 11] : [0, 1, 5, 2, 9, 4, 7]), palette));
  if (lots.chance(0.7)) pieces.push(piece('held', lots.of(gown ? [1, 6, 2, 3] : [0, 1, 4, 5, 7]), palette));
  if (rank >= 5) pieces.push(piece('scene', lots.below(SCENES.length), palette));
  // Leaves out the eye colour, so `features` takes it from the palette of the make-up.
  return {
    sex: 'f',
    face: { shape: lots.below(4), mood: lots.of(['smile', 'smile', 'open']) },
    pieces,
    palette,
  };
}

interface Outfit {
  /** Without a top he wears the long robe. */
  top?: [cut: number, palette: number];
  /**
   * A palette, unlike in `ENSEMBLES`: the cut of the trousers is fixed at 8.
   */
  bottom: number;
  coat?: number;
  shoes: number;
  accessory?: number;
}

const OUTFITS: Outfit[] = [
  { top: [2, 5], bottom: 7, coat: 1, shoes: 6 },
  { top: [3, 5], bottom: 5, coat: 6, shoes: 4 },
  { top: [7, 12], bottom: 9, shoes: 6 },
  { top: [3, 11], bottom: 15, coat: 0, shoes: 3, accessory: 8 },
  { top: [5, 1], bottom: 14, shoes: 2, accessory: 13 },
  { top: [2, 11], bottom: 15, coat: 3, shoes: 3 },
  { top: [1, 5], bottom: 14, coat: 2, shoes: 2, accessory: 6 },
  { bottom: 0, shoes: 3 },
];
const OUTFIT_COLORS = [7, 9, 12, 1, 10, 13, 3, 6, 14, 5, 15, 4];
const SNEAKERS = 2;

/** Soulmates: the person stays the same, whatever clothing is worn. */
export function soulmateLook(person: number, clothing = person): Look {
  // Seeded by the person alone, so other clothing can't change the eyes.
  const lots = new Lots(`mate${person}`);
  const [row, shift] = spread(clothing % 10000, [OUTFITS.length, PALETTES.length]) as [number, number];
  const { top, bottom, coat, shoes, accessory } = OUTFITS[row]!;
  // Adding the row gives outfits with the same shift different colours: shift 10 in row 4 makes
  // 14, wraps to 2 and yields palette 12.
  const palette = OUTFIT_COLORS[(shift + row) % OUTFIT_COLORS.length]!;
  // With five styles and eight colours, the hair repeats after 40 persons. Person 13 gets style 3
  // and colour 2.
  const pieces = [piece('hair', person % HAIR_STYLES.m.length, [11, 0, 3, 10, 8, 2, 1, 5][person % 8]!)];
  if (top) {
    // Under a coat the top keeps its listed palette, since the coat carries the person's colour;
    // without one the top carries it.
    pieces.push(piece('top', top[0], coat === undefined ? palette : top[1]), piece('bottom', 8, bottom));
  } else {
    pieces.push(piece('dress', 7, palette, { trim: 'gold', rank: 4 }), piece('held', 6, palette));
  }
  // Compared with `undefined` because 0 is a valid cut, and one outfit uses it.
  if (coat !== undefined) pieces.push(piece('coat', coat, palette));
  if (accessory !== undefined) pieces.push(piece('accessory', accessory, palette));
  pieces.push(piece('shoes', shoes, shoes === SNEAKERS ? CREAM : COCOA));
  return {
    sex: 'm',
    face: { eye: lots.of(EYE_COLORS), shape: person % 4, mood: person % 3 ? 'smile' : 'calm' },
    pieces,
    palette,
  };
}
