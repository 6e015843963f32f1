import { settle } from '@server/residents';
import { openGame } from '../e2e/game.ts';
import { battle } from './bench/battle.ts';
import { buildPages } from './bench/buildPages.ts';
import { livingCity, stillCity } from './bench/city.ts';
import { readTables, swipeList } from './bench/engine.ts';
import { openAndClose } from './bench/openAndClose.ts';
import { slowestDialog } from './bench/slowestDialog.ts';
import { startOfLogin } from './bench/startOfLogin.ts';

/**
 * `npm run bench`: what phones feel, measured on the built game. Other programs on the machine spoil the figures;
 * ratios bear them best, since both sides are measured in turns.
 */
const FIGURES = [startOfLogin, stillCity, livingCity, battle, swipeList, readTables, openAndClose, slowestDialog];
const NEIGHBOURS = 30;

const wanted = process.argv.slice(2);
const game = await openGame({ pages: await buildPages() });
settle(game.server.world, NEIGHBOURS);
try {
  for (const measure of FIGURES.filter(({ name }) => !wanted.length || wanted.includes(name))) {
    for (const [name, value] of Object.entries(await measure(game))) {
      console.log(`${name}: ${typeof value === 'number' ? Number(value.toFixed(2)) : value}`);
    }
  }
} finally {
  await game.close();
}
