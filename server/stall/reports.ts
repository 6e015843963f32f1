/*
 * Files the report of a stall attack with both sides and tells the loser's guild when a stall is
 * taken. One report is built, and each side that is a player gets a copy. The stand passed in must
 * describe the stall under its old holder, because the defender is read from it.
 */
import { net } from '@gen/net';
import { STALL_TIME } from '@/game/view/stall/stallRules';
import { postAs } from '../chat/channels';
import { showRedPoint } from '../features/redPoint';
import type { Player } from '../Player';
import { isResident } from '../residents';
import type { Stand } from './stands';

const REPORTS = 30;

type Report = Player['stallHistory'][number];
type Attacker = Pick<Report, 'playerId' | 'playerName' | 'playerPersonality'>;
type Outcome = Pick<Report, 'time' | 'count' | 'isVictory' | 'isTaken' | 'life'>;

function keep(keeper: Player | undefined, report: Report) {
  if (!keeper || isResident(keeper)) return;
  // The latest noted comes first and a thirty-first drops off, which also limits what enemiesOf
  // can count.
  keeper.stallHistory = [report, ...keeper.stallHistory].slice(0, REPORTS);
  if (report.defPlayerId === keeper.playerId) showRedPoint(keeper, { type: net.CmdRedPointType.Stall, show: true });
}

/** Both sides read of an attack, each with the face of the other. */
export function note(player: Player, attacker: Attacker, stand: Stand, outcome: Outcome) {
  const { playerId, playerName, playerPersonality } = attacker;
  const { holderId: defPlayerId, playerName: defPlayerName, pitch } = stand;
  const report = { playerId, playerName, defPlayerId, defPlayerName, stallRefId: pitch.id, ...outcome };
  const { players } = player.world;
  keep(players.get(playerId), { ...report, playerPersonality: stand.playerPersonality });
  const keeper = players.get(defPlayerId);
  keep(keeper, { ...report, playerPersonality });
  // An attack may be noted long after it happened; the guild hears of it only while a stall time
  // counted from the attack still runs.
  const isThere = outcome.isTaken && outcome.time + STALL_TIME > player.now;
  if (isThere && keeper?.guildId && !isResident(keeper))
    postAs(keeper, net.ChatChannel.Guild, 'stallLost', pitch.name, playerName, pitch.id);
}
