import { CmdCode } from '@gen/net';
import type { FunctionOpenRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { onChange, onLogin } from '../changes';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { teachFunctions, teachMissed } from './guide';

/** Functions that opened earlier once: whoever had them then keeps them. */
const FORMER_LEVELS: Record<number, number> = {
  [eOpenRefId.arena]: 10,
  [eOpenRefId.rankActivityBanner]: 8,
  [eOpenRefId.dyRankActivity]: 8,
  [eOpenRefId.colouredGlaze]: 8,
  [eOpenRefId.NormalClothing]: 8,
  [eOpenRefId.DressSale]: 8,
  [eOpenRefId.bigFour]: 10,
  [eOpenRefId.bigFour1]: 10,
  [eOpenRefId.bigFour2]: 10,
  [eOpenRefId.globalTalent]: 12,
  [eOpenRefId.GlobalTalentDouble]: 15,
  [eOpenRefId.GlobalTalentAuto]: 15,
  [eOpenRefId.FashionCompetition]: 15,
  [eOpenRefId.fashionShow]: 18,
  [eOpenRefId.DesignWorkshop]: 18,
  [eOpenRefId.BuildingStar]: 20,
  [eOpenRefId.spokesman]: 20,
};

/** Functions open with the player's level; those of GM commands besides. */
const state = {
  openedByGm: [] as number[],
  /** What he had when functions began to open later; nothing until he has come by since. */
  kept: undefined as number[] | undefined,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isOpen = (player: Player, { refId, level }: FunctionOpenRef) =>
  level <= player.level || player.openedByGm.includes(refId) || !!player.kept?.includes(refId);

export const openFunctions = (player: Player) =>
  FunctionOpenRefMgr.it
    .getFunctionOpenRefList()
    .filter(row => isOpen(player, row))
    .map(({ refId }) => refId);

onChange(openFunctions, (player, open, before) => {
  const refIds = open.filter(id => !before.includes(id));
  if (!refIds.length) return;
  player.push(CmdCode.FuncOpenBc, { refIds });
  teachFunctions(player, refIds);
});

export function hasFunction(player: Player, fnId: number) {
  const row = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
  return !!row && isOpen(player, row);
}

onLogin(player => {
  player.kept ??= Object.keys(FORMER_LEVELS)
    .map(Number)
    .filter(refId => FORMER_LEVELS[refId]! <= player.level);
});

/** Who comes too early reads from which level on it is for him. */
export function checkLevel(player: Player, level: number) {
  if (player.level < level) refuse(ResultCode.notOpen, level);
}

export function checkOpen(player: Player, fnId: number) {
  if (!hasFunction(player, fnId)) checkLevel(player, FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.level);
}

export const openByGm = (player: Player, refId: number) => player.openedByGm.push(refId);

export const funcOpen = feature(FOR_ALL, state, {
  /** Asked once a login. */
  FuncOpenList(player) {
    teachMissed(player);
    return { refIds: openFunctions(player) };
  },
});
