import type { net } from '@gen/net';
import { fight, type Team } from '../battle/fight';
import { teamOf } from '../battle/teams';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';

/** So many battles can be seen again; older ones are forgotten. */
const KEPT = 300;

const battles = shared('battles', { result: undefined as net.ICmdBattleResultInfo | undefined });

/**
 * Lets a player's line-up fight, for whatever it is about. The reply that asked for it carries the result, and the
 * client shows it by `FightProxy.re.play`:
 *
 *     const result = battle(player, madeTeam({ nickname, figure, level, power, talentRefIds }));
 *     return { result, reward: result.isVictory ? player.grant(ref.reward) : [] };
 */
export const battle = (player: Player, rival: Team, own = teamOf(player)) =>
  fight(own, rival, Math.floor(Math.random() * 2 ** 31));

/** The same, kept to be seen again by the id that it gets. */
export function recordedBattle(player: Player, rival: Team, own?: Team) {
  const result = battle(player, rival, own);
  const record = battles.of(player, player.newId());
  record.result = result;
  const known = battles.all(player);
  if (known.length > KEPT) battles.remove(player, Math.min(...known.map(({ id }) => id)));
  return { result, battleId: record.id };
}

/** As the other one saw it. */
const turned = ({ selfLineup, enemyLineup, reportInfo, isVictory }: net.ICmdBattleResultInfo) => ({
  selfLineup: enemyLineup,
  enemyLineup: selfLineup,
  reportInfo,
  isVictory: !isVictory,
});

export const battleReport = feature(FOR_ALL, {
  BattleReport(player, { battleId }) {
    const result = battles.find(player, battleId)?.result ?? refuse(ResultCode.battleForgotten);
    const isRival = result.enemyLineup.player.playerId === player.playerId;
    return { result: isRival ? turned(result) : result };
  },
});
