import { type Picture, single, skin } from '../lib/picture.ts';
import type { Box } from '../lib/raster.ts';
import { BALLS, CHEST, codeChest, codeShell, glassBall } from '../scenery/collect/colorCode.ts';
import { BOARD, gameTable, othelloBoard, othelloPiece, waitingRing } from '../scenery/collect/othello.ts';
import { flatBoard, fortuneBack, outcome, pokerFace, SUITS } from './parts.ts';

const FOLDER = 'ui/soulmateGame';
/** As wide as the widest stage. */
const TABLE: Box = [-125, 0, 1000, 834];
/** The row in which a guess is made, as the chest draws it. */
const ACTIVE = 3;
const ROW: Box = [28, CHEST.rows[ACTIVE]! - 48, CHEST.width - 56, 94];
const BALL_FILES = ['02', '05', '01', '04', '03', '06'];

export const pictures = (): Picture[] => [
  single(`${FOLDER}/lyyx_bj.jpg`, 1000, () => gameTable(), TABLE),
  single(`${FOLDER}/lyyx_cys_bj.jpg`, 1000, () => gameTable('#c98a5e', ['#8fd0b0', '#f7b46a']), TABLE),
  single(`${FOLDER}/lyyx_hbq_di.png`, 2 * BOARD.size, () => othelloBoard()),
  single(`${FOLDER}/lyyx_di.png`, 2 * BOARD.size, () => flatBoard()),
  single(`${FOLDER}/lyyx_cys_di.png`, 2 * CHEST.width, () => codeChest(undefined, -1)),
  single(`${FOLDER}/lyyx_js_sl_di.png`, 1000, () => outcome(true)),
  single(`${FOLDER}/lyyx_js_sb_di.png`, 1000, () => outcome(false)),
  ...(['black', 'white'] as const).flatMap((side, i) => [
    skin(`${FOLDER}/lyyx_hbq_0${i + 1}.png`, [64, 68], () => othelloPiece(side), { atlas: 'soulmateGame' }),
    skin(`${FOLDER}/lyyx_hbq_0${i + 5}.png`, [64, 68], () => othelloPiece(side), { atlas: 'soulmateGame' }),
  ]),
  ...BALLS.map((color, i) =>
    skin(`${FOLDER}/lyyx_cys_${BALL_FILES[i]}.png`, [84, 84], () => glassBall(color), { atlas: 'soulmateGame' }),
  ),
  skin('soulmateGame/row', [ROW[2], ROW[3]], () => part(codeChest(undefined, ACTIVE), ROW), { density: 1 }),
  skin('soulmateGame/shell', [92, 92], () => codeShell()),
  skin('soulmateGame/waiting', [64, 64], () => waitingRing()),
  skin('soulmateGame/back', [118, 164], () => fortuneBack()),
  skin('soulmateGame/face', [118, 164], () => pokerFace()),
  ...SUITS.map(([name, draw]) => skin(`soulmateGame/${name}`, [48, 48], draw)),
];

/** Only so much of a drawing. */
const part = (svg: string, box: Box) => svg.replace(/viewBox="[^"]*"/, `viewBox="${box.join(' ')}"`);
