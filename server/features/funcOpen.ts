import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { teachMissed } from './guide';

/** Functions open with the player's level; those of GM commands besides. */
const state = { openedByGm: [] as number[] };

export function openFunctions(player: Player) {
  const { level, openedByGm } = player as Player & typeof state;
  return FunctionOpenRefMgr.it
    .getFunctionOpenRefList()
    .filter(row => row.level <= level || openedByGm.includes(row.refId))
    .map(row => row.refId);
}

export function checkOpen(player: Player, fnId: number) {
  if (!openFunctions(player).includes(fnId)) refuse(ResultCode.notOpen);
}

export const openByGm = (player: Player, refId: number) => (player as Player & typeof state).openedByGm.push(refId);

export const funcOpen = feature(state, {
  /** Asked once a login. */
  FuncOpenList(player) {
    teachMissed(player);
    return { refIds: openFunctions(player) };
  },
});
