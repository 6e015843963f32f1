/*
 * Workbench samples that open the soulmate games in states which are slow to reach by hand. Each
 * sample first raises the player and the soulmate through gm commands. The game samples then clear
 * the open views and start a game with playWith. Where a sample needs a filled board, it writes
 * into the table of SoulmateProxy and then sends SoulMateGameStart itself, since no server message
 * announces such a change.
 */
import { CmdCode, net } from '@gen/net';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { playWith } from './playWith';
import { SoulmateGameDialog } from './SoulmateGameDialog';

const { othello, guessColor, dotsBoxes, blackJack } = net.CmdSoulMateGameType;
/**
 * 64 digits, one for each cell of the board; middle turns them into numbers.
 */
const OTHELLO = '0020000000200100002010012221201211112120010211112201022020000200';
const LINES = [0, 2, 6, 8, 13, 17, 21, 24, 31, 33, 38, 40, 44, 47, 52, 55, 58, 1, 30, 36, 5, 12, 7, 32, 37];

async function meet(gm: Gm, soulmate: number) {
  await gm('level', 60);
  await gm('soulmate', soulmate, 0);
}

/** Sits down, and shows a table on which something has happened: only the picture of it, not the server's game. */
async function play(gm: Gm, soulmate: number, game: net.CmdSoulMateGameType, change: () => void = () => {}) {
  await meet(gm, soulmate);
  ViewMgr.it.popAll();
  await playWith(soulmate, game);
  change();
  SoulmateProxy.re.sendNotification(CmdCode.SoulMateGameStart);
}

const middle = () => {
  const { table } = SoulmateProxy.re.games;
  table.othello.cells = [...OTHELLO].map(Number);
  // Every third line, from the first on, is his: 0 is his, 2 and 6 are the player's, 8 is his
  // again.
  table.dotsBoxes.lines = LINES.map((line, i) => ({ line, isPlayer: i % 3 > 0 }));
};
const end = (outcome: number) => () => {
  middle();
  SoulmateProxy.re.games.table.outcome = outcome;
};

export const samples: Samples = {
  async choose(gm) {
    await meet(gm, 1);
    return ViewMgr.it.push(SoulmateGameDialog, 1);
  },
  othello: gm => play(gm, 1, othello, middle),
  'othello-won': gm => play(gm, 1, othello, end(1)),
  async 'guess-color'(gm) {
    await play(gm, 2, guessColor);
    const { re } = SoulmateProxy;
    // At most three guesses go out; once the table has an outcome, the rest are skipped.
    for (const guess of [
      [1, 2, 3, 6],
      [2, 3, 5, 1],
      [2, 4, 6, 1],
    ])
      if (re.games.table.outcome === undefined) await re.games.sendGuess(guess);
    re.sendNotification(CmdCode.SoulMateGameStart);
  },
  'dots-boxes': gm => play(gm, 3, dotsBoxes, middle),
  'dots-boxes-lost': gm => play(gm, 3, dotsBoxes, end(-1)),
  'black-jack': gm => play(gm, 4, blackJack),
};
