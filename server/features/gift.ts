import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eUSE_TYPE } from '@/data/constants';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onUse } from './item';
import { onRank } from './rank';

const state = {
  /** How fond the player and others are of each other, by their ids. */
  friendValues: {} as Record<number, number>,
};

type Friend = Player & typeof state;

onUse(eUSE_TYPE.choice, (player, { reward }, count, extParams) => {
  const choice = reward.split('#')[Number(extParams || Number.NaN)] ?? refuse(ResultCode.badRequest);
  return player.grant(timesCell(choice, count));
});

/** Flowers please both: "10#1_100070_5" is 10 of friendship and 5 of charm for each. */
onUse(eUSE_TYPE.flower, (player, { effectValue }, count, extParams) => {
  const [friendship, charm] = effectValue.split('#');
  const receiver = player.other(Number(extParams));
  if (!receiver || receiver === player) refuse(ResultCode.badRequest);
  for (const [one, other] of [
    [player, receiver],
    [receiver, player],
  ] as [Friend, Friend][]) {
    one.friendValues[other.playerId] = (one.friendValues[other.playerId] ?? 0) + Number(friendship) * count;
  }
  receiver.grant(timesCell(charm!, count));
  return player.grant(timesCell(charm!, count));
});

/** Whom flowers have made the most charming. */
onRank(net.CmdRankType.charmRank, player => player.count(eCURRENCY_INITIAL_TYPE.Charming));

export const gift = feature(state, {});
