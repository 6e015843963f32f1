import { net } from '@gen/net';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const ROWS = 100;

type Score = (player: Player) => number;

const scores = new Map<net.CmdRankType, Score>();
const lowestFirst = new Set<net.CmdRankType>();

/** A feature says by what a list ranks players. Who has nothing is not listed. */
export const onRank = (type: net.CmdRankType, score: Score) => scores.set(type, score);

/** The same for a list of places that were won: the lowest number is the best. */
export function onPlace(type: net.CmdRankType, place: Score) {
  lowestFirst.add(type);
  onRank(type, place);
}

onRank(net.CmdRankType.makeMoney, player => player.makeMoneySpeed);

const describe = (player: Player, playerScore: number): net.ICmdRankDataInfo => ({
  playerId: player.playerId,
  playerName: player.nickname,
  playerPersonality: player.playerPersonality,
  playerScore,
  identityRefId: player.identityRefId,
  vipLevel: player.vipLevel,
  level: player.level,
});

export const rank = feature({
  RankInfo(player, { type, index }) {
    const score = scores.get(type) ?? refuse(ResultCode.badRequest);
    const sign = lowestFirst.has(type) ? -1 : 1;
    const listed = player.everybody
      .map(one => ({ one, value: score(one) }))
      .filter(({ value }) => value > 0)
      .sort((a, b) => sign * (b.value - a.value) || a.one.playerId - b.one.playerId);
    const mine = listed.findIndex(({ one }) => one === player);
    return {
      type,
      rankInfos: listed.slice(index, index + ROWS).map(({ one, value }) => describe(one, value)),
      myRank: { myRank: mine < 0 ? -1 : mine + 1, myScore: score(player) },
      totalSize: listed.length,
    };
  },
});
