/*
 * Settles a fight over an invest point and spreads the outcome. raid sets the attacker's squad
 * against the holder's; a win frees the point through leave, which credits the work done so far,
 * but doesn't give it to the winner. The losing or defending side is dealt with last: a beaten
 * resident may be put down in sea.grudges, while a real player gets his enemies counted, log
 * entries and a push.
 */
import { net } from '@gen/net';
import { CLEAR_SCORE, effectOf } from '@/game/view/invest/investRules';
import { squadOf, strengthened } from '../battle/teams';
import { recordedBattle } from '../features/battle';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { donatedBy } from './buildings';
import { addScore, type Sea, tellPoint, tellReport } from './sea';
import { leave, log, tellRaid } from './stays';

const { attackWon, attackLost, defenceWon, defenceLost, driven } = net.CmdInvestLogKind;
/** A resident who was driven out comes back for his point after so long. */
const COOLS = { least: 40 * 60_000, more: 100 * 60_000 };

/**
 * The effect counts in percent: 15 makes a factor of 1.15, and 0 leaves it at 1.
 */
const times = (player: Player, effect: 'defence' | 'scouting') =>
  1 + effectOf(donatedBy(player, player.guildId), effect) / 100;

/** One team tries to drive out another. Both sides read of it, and see it again from there. */
export function raid(player: Player, sea: Sea, talents: readonly number[], pointId: number, at = player.now) {
  const holding = sea.points[pointId]!;
  const rival = player.other(holding.playerId)!;
  const { result, battleId } = recordedBattle(
    player,
    strengthened(squadOf(rival, holding.talents), times(rival, 'defence')),
    strengthened(squadOf(player, talents), times(player, 'scouting')),
  );
  const { isVictory } = result;
  const common = { battleId, time: at };
  if (!isResident(player))
    log(player, isVictory ? attackWon : attackLost, pointId, { ...common, rivalName: rival.nickname });
  // Has to come before tellPoint, so that the map is shown the point as free. A lost attack leaves
  // stay undefined.
  const stay = isVictory ? leave(rival, sea, pointId, at) : undefined;
  if (isVictory) {
    if (!isResident(player)) addScore(sea, player, CLEAR_SCORE);
    tellReport(sea, { ...common, pointId, winnerName: player.nickname, loserName: rival.nickname });
    tellPoint(player, sea, pointId);
  }
  if (isResident(rival)) {
    if (isVictory && !isResident(player)) bearGrudge(sea, rival, player, pointId);
  } else suffer(rival, player, pointId, isVictory, common, stay);
  return result;
}

function bearGrudge(sea: Sea, { playerId }: Player, { playerId: rivalId, now }: Player, pointId: number) {
  // A resident bears one grudge at a time; a new one replaces the old.
  const others = sea.grudges.filter(grudge => grudge.playerId !== playerId);
  // With Math.random() at 0.5 he is due 40 + 50 = 90 minutes from now; the wait is at least 40 and
  // stays under 140.
  sea.grudges = [...others, { playerId, rivalId, pointId, at: now + COOLS.least + Math.random() * COOLS.more }];
}

function suffer(
  rival: Player,
  { playerId, nickname }: Player,
  pointId: number,
  isLost: boolean,
  common: { battleId: number; time: number },
  stay?: net.ICmdInvestStay,
) {
  const { attacks, points } = rival.investEnemies;
  attacks[playerId] = (attacks[playerId] ?? 0) + 1;
  points[playerId] = pointId;
  const news = { ...common, rivalName: nickname };
  const entry = log(rival, isLost ? defenceLost : defenceWon, pointId, news);
  // Being driven out adds a second entry to the log, but only the first one is pushed.
  if (isLost) log(rival, driven, pointId, news);
  tellRaid(rival, entry, stay);
}
