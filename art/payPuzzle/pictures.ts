/*
 * Lists the table, the cat and, for each entry of `PUZZLES`, one whole picture and nine pieces.
 * The index in `PUZZLES` goes into the paths and skin names, so a new order there changes which
 * picture a name shows.
 */
import { addressOf } from '../lib/made.ts';
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { rasterise } from '../lib/raster.ts';
import { puzzlePieceSvg } from '../scenery/small/jigsaw.ts';
import { PUZZLES, puzzleSvg } from '../scenery/small/puzzles.ts';
import { puzzleTableSvg } from '../scenery/small/puzzleTable.ts';
import { sleepingCat } from '../scenery/small/sleepingCat.ts';

/**
 * Places count row by row from 0 to 8.
 */
const PIECES = Array.from({ length: 9 }, (_, i) => i);
const SIZE = 600;

/** Pieces are cut from the finished picture. */
function piece(picture: number, place: number) {
  // The same `SIZE` rasterises the picture and lays it out below, so one pixel stays one unit.
  const whole = addressOf(rasterise(puzzleSvg(picture), SIZE));
  // Place 5 gives column 2 and row 1.
  return puzzlePieceSvg(`<image href="${whole}" width="${SIZE}" height="${SIZE}"/>`, place % 3, Math.floor(place / 3));
}

/** The table with an empty board, the cat, and each picture whole and in pieces. */
export const pictures = () => [
  single('ui/payPuzzle/table.png', 1000, () => puzzleTableSvg(0, [])),
  skin('payPuzzle/cat', [360, 300], () => drawing(sleepingCat(), [-180, -150, 360, 300])),
  ...PUZZLES.flatMap((_, n) => [
    single(`ui/payPuzzle/whole-${n}.png`, 582, () => puzzleSvg(n)),
    ...PIECES.map(i => skin(`payPuzzle${n}/${i}`, [300, 304], () => piece(n, i), { density: 1 })),
  ]),
];
