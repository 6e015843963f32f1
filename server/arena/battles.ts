/*
 * Fights for places on the arena ladder, where a smaller number is the better rank. A challenge is
 * recorded, may swap the two ranks, and leaves an entry with each player who is not a resident;
 * the quiet form only fights and swaps.
 */
import { CmdCode, net } from '@gen/net';
import { fight } from '../battle/fight';
import { teamOf } from '../battle/teams';
import { post } from '../chat/channels';
import { recordedBattle } from '../features/battle';
import { listOf } from '../grow';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { Ladder } from './ladder';

const REPORTS = 20;

const report = { battleId: 0, battleTime: 0, oldRank: 0, newRank: 0, isVictory: false, isHost: false, rivalId: 0 };

export const warReports = { arenaReports: listOf(report) };

/** One challenges the other for his rank. Both read of it in their war reports, and see it again from there. */
export function challenge(one: Player, rival: Player, battleTime = one.now) {
  const { result, battleId } = recordedBattle(one, teamOf(rival));
  const ladder = new Ladder(one);
  const { isVictory } = result;
  // Read before the swap, since the reports need the old ranks; rankOf below asks the ladder again
  // for the new ones.
  const ranks = [ladder.rankOf(one.playerId), ladder.rankOf(rival.playerId)] as const;
  // Rank 8 beating rank 5 swaps the two, while rank 5 beating rank 8 moves nobody.
  const climbs = isVictory && ranks[1] < ranks[0];
  if (climbs) ladder.swap(...ranks);
  if (climbs && ranks[1] === 1) post(one, net.ChatChannel.RollingAndWorld, 'arena', one.nickname, rival.nickname);
  const rankOf = ({ playerId }: Player) => ladder.rankOf(playerId);
  const common = { battleId, battleTime };
  const mine = { ...common, isVictory, isHost: true, oldRank: ranks[0], newRank: rankOf(one), rivalId: rival.playerId };
  const his = {
    ...common,
    isVictory: !isVictory,
    isHost: false,
    oldRank: ranks[1],
    newRank: rankOf(rival),
    rivalId: one.playerId,
  };
  note(one, mine);
  note(rival, his);
  return { result, ...mine };
}

function note(reader: Player, entry: typeof report) {
  if (isResident(reader)) return;
  // Sorted because the caller may pass an earlier battleTime; beyond the newest 20, entries are
  // dropped.
  reader.arenaReports = [entry, ...reader.arenaReports].sort((a, b) => b.battleTime - a.battleTime).slice(0, REPORTS);
  // The challenger gets his new rank from the return value, so only the one challenged is told by
  // push.
  if (!entry.isHost) reader.push(CmdCode.ArenaRankBc, { currRank: entry.newRank });
}

/** Residents among themselves: nobody looks, so nothing is kept but the ranks. */
export function quietChallenge(one: Player, rival: Player, seed: number) {
  const ladder = new Ladder(one);
  const [rank, above] = [ladder.rankOf(one.playerId), ladder.rankOf(rival.playerId)];
  // Ranks are compared first, which spares a fight that could not change them.
  if (above < rank && fight(teamOf(one), teamOf(rival), seed).isVictory) ladder.swap(rank, above);
}
