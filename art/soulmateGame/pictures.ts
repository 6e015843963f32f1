/*
 * Gathers the art for a felt board, an Othello board and a chest in which colours are guessed,
 * along with the pieces, cards and marks that go with them. Each entry hands over a function that
 * draws, not finished art. Backgrounds and boards go through single under a file path, while small
 * parts go through skin. The order of BALLS and of the two Othello sides decides which file a
 * piece ends up in.
 */
import { type Picture, single, skin } from '../lib/picture.ts';
import type { Box } from '../lib/raster.ts';
import { fortuneCard } from '../scenery/collect/astrologyHall.ts';
import { BALLS, CHEST, codeChest, codeShell, glassBall } from '../scenery/collect/colorCode.ts';
import { BOARD, feltBoard, gameTable, othelloBoard, othelloPiece, waitingRing } from '../scenery/collect/othello.ts';
import { brassDot, cardFace, half, lastMove, outcome, suits, tick } from './parts.ts';

const FOLDER = 'ui/soulmateGame';
const CARD: [number, number] = [118, 164];
/** The row in which a guess is made, as the chest shows it. */
const ACTIVE = 3;
/**
 * Cuts one row out of the chest: 28 units off either side, from 48 above that row's y to 46 below
 * it. The chest needs more than ACTIVE rows, as the top would otherwise become NaN.
 */
const ROW: Box = [28, CHEST.rows[ACTIVE]! - 48, CHEST.width - 56, 94];
/**
 * Matched to BALLS by position, so the first colour is written to lyyx_cys_02. A reordering of
 * either list swaps colours between files.
 */
const BALL_FILES = ['02', '05', '01', '04', '03', '06'];

const own = (file: string, size: [number, number], draw: () => string) =>
  skin(`${FOLDER}/${file}.png`, size, draw, { atlas: 'soulmateGame', grows: true });

export const pictures = (): Picture[] => [
  single(`${FOLDER}/lyyx_bj.jpg`, 1000, () => gameTable()),
  single(`${FOLDER}/lyyx_cys_bj.jpg`, 1000, () => gameTable('#c98a5e', ['#8fd0b0', '#f7b46a'])),
  single(`${FOLDER}/lyyx_di.png`, 2 * BOARD.size, () => feltBoard()),
  single(`${FOLDER}/lyyx_hbq_di.png`, 2 * BOARD.size, () => othelloBoard()),
  single(`${FOLDER}/lyyx_cys_di.png`, 2 * CHEST.width, () => codeChest(undefined, -1)),
  single(`${FOLDER}/lyyx_js_sl_di.png`, 1000, () => outcome(true)),
  single(`${FOLDER}/lyyx_js_sb_di.png`, 1000, () => outcome(false)),
  ...(['black', 'white'] as const).flatMap((side, i) =>
    [1, 5].map(file => own(`lyyx_hbq_0${i + file}`, [64, 68], () => othelloPiece(side))),
  ),
  ...BALLS.map((color, i) => own(`lyyx_cys_${BALL_FILES[i]}`, [84, 84], () => glassBall(color))),
  single(`${FOLDER}/row.png`, ROW[2], () => codeChest(undefined, ACTIVE), ROW),
  skin('soulmateGame/shell', [92, 92], () => codeShell()),
  skin('soulmateGame/waiting', [64, 64], () => waitingRing()),
  skin('soulmateGame/last', [72, 72], lastMove),
  skin('soulmateGame/tick', [32, 32], tick),
  skin('soulmateGame/half', [32, 32], half),
  skin('soulmateGame/dot', [24, 26], () => brassDot(), { grows: true }),
  skin('soulmateGame/back', CARD, () => fortuneCard('#6f5fd0'), { grows: true }),
  skin('soulmateGame/face', CARD, () => cardFace(), { grows: true }),
  ...suits.map(([name, draw]) => skin(`soulmateGame/${name}`, [48, 48], draw, { grows: true })),
];
