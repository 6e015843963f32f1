import { eOpenRefId } from '@/data/constants';
import { hasFunction } from '../features/funcOpen';
import { call, like, litter } from '../features/homeVisits';
import { petsOf } from '../features/pet';
import { drawPet } from '../features/petHatch';
import { mansionNameOf, renameMansion } from '../features/profile';
import type { Player } from '../Player';
import { characterOf, isResident, momentOf, onLife, RESIDENTS, residentsOf, type Temper } from '../residents';
import { readWords } from '../words';

const DAY = 24 * 3600_000;
/** So many neighbours call on a player each day, if he was here lately. */
const CALLERS = 7;
const LATELY = 3 * DAY;
/** From one level of a home to the next, in levels of its owner. */
const LEVELS = 15;
const TOP = 10;
/** One in so many homes has a prank to clean up. */
const MESSY = 6;

const WORDS = readWords<'kind' | 'temper' | 'text'>('homes');
const wordsOf = (temper: Temper, kind: string) => WORDS.filter(line => line.temper === temper && line.kind === kind);

/** He has a name for his home, a word for his guests, and somebody on the rug. */
function settleIn(resident: Player, draw: (from: number, to: number) => number, days: number) {
  const { home, level } = resident;
  const { temper } = characterOf(resident)!;
  const any = (kind: string) => wordsOf(temper, kind)[draw(0, wordsOf(temper, kind).length - 1)]!.text;
  if (!home.content) {
    home.content = any('content');
    if (mansionNameOf(resident) === `${resident.nickname}的家`) renameMansion(resident, any('name'));
  }
  home.level = Math.min(Math.max(Math.floor(level / LEVELS), 1), TOP);
  home.likes += days ? draw(2, 9) * days : draw(0, level);
  if (!petsOf(resident).length && hasFunction(resident, eOpenRefId.pet)) resident.grant(drawPet(), 1);
}

/** Friendly faces come often. A prank is played only where none lies about, and the kind ones clean up. */
function visit(resident: Player, host: Player, draw: (from: number, to: number) => number) {
  const { garbage } = host.home;
  const { temper } = characterOf(resident)!;
  const time = Math.floor(momentOf(resident));
  call(resident, host, time);
  if (draw(0, 2)) like(resident, host);
  if (['joker', 'rival'].includes(temper) && !garbage.length && !draw(0, 2)) litter(resident, host, time);
  if (['warm', 'counter'].includes(temper) && garbage.length && !draw(0, 2)) garbage.shift();
}

onLife((resident, draw, days) => {
  settleIn(resident, draw, days);
  resident.home.garbage = [];
  const neighbours = residentsOf(resident).filter(other => other !== resident);
  if (neighbours.length && !draw(0, MESSY - 1))
    litter(neighbours[draw(0, neighbours.length - 1)]!, resident, Math.floor(momentOf(resident)));
  if (!days) return;
  const isHere = (player: Player) => !isResident(player) && player.caughtUp > resident.now - LATELY;
  const players = resident.everybody.filter(isHere);
  if (draw(1, RESIDENTS) > CALLERS * players.length) return;
  const host = resident.other(players[draw(0, players.length - 1)]!.playerId)!;
  visit(resident, host, draw);
});
