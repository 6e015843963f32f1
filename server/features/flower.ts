/*
 * Handles flowers given by one player to another. Using the item makes both fonder of each other,
 * writes an entry for each side, counts the statistics and grants charm to both. befond and
 * fondnessOf are exported for other features, and the charm ranking reads the charm a player
 * holds.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eUSE_TYPE } from '@/data/constants';
import { post } from '../chat/channels';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import { timesCell, toItems } from '../items';
import type { Player } from '../Player';
import { inShort } from '../people';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { checkSeclusion } from '../spokesman/punishments';
import { reach, tally } from '../stats';
import { onUse } from './item';

const { RollingAndWorld } = net.ChatChannel;
const RECORDS_KEPT = 50;
/** Of so many flowers at once the whole city speaks. */
const SPLENDID = 99;
/**
 * A template only: record clones it for each new acquaintance, as sharing it would mix up the
 * totals of different players.
 */
const none = { given: {} as Record<number, number>, received: {} as Record<number, number> };

const state = {
  /** How fond the player and others are of each other, by their ids. */
  friendValues: {} as Record<number, number>,
  flowerRecords: [] as (Omit<net.ICmdFlowerRecordVO, 'player'> & { playerId: number })[],
  /** All flowers by player and kind. */
  flowers: recordOf(none),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const fondnessOf = (player: Player, playerId: number) => player.friendValues[playerId] ?? 0;

/** Lets two players grow fonder of each other. */
export function befond(player: Player, friend: Player, value: number) {
  player.friendValues[friend.playerId] = fondnessOf(player, friend.playerId) + value;
  friend.friendValues[player.playerId] = fondnessOf(friend, player.playerId) + value;
  // Runs after both values are written, so the maximum is never taken over an empty list.
  for (const one of [player, friend]) reach(one, 'fondness', Math.max(...Object.values(one.friendValues)));
}

function record(player: Player, { playerId }: Player, flowerRefId: number, count: number, received: boolean) {
  const entry = { playerId, received, flowerRefId, count, time: player.now, isNew: received };
  // The newest comes first and the fifty-first drops out. The totals in flowers are kept apart and
  // lose nothing by it. Only received entries start as new, until FlowerSeen clears the mark.
  player.flowerRecords = [entry, ...player.flowerRecords].slice(0, RECORDS_KEPT);
  player.flowers[playerId] ??= structuredClone(none);
  const total = player.flowers[playerId][received ? 'received' : 'given'];
  total[flowerRefId] = (total[flowerRefId] ?? 0) + count;
}

/** Flowers please both: "10#1_100070_5" is 10 of friendship and 5 of charm for each. */
onUse(eUSE_TYPE.flower, (player, { refId, effectValue }, count, extParams) => {
  // Three such flowers make both players fonder by 3 times 10, that is 30.
  const [friendship, charm] = effectValue.split('#');
  const receiver = player.other(Number(extParams));
  if (!receiver || receiver === player) refuse(ResultCode.badRequest);
  // The last check: from befond on both players are altered, so a refusal has to come before.
  checkSeclusion(player, receiver);
  befond(player, receiver, Number(friendship) * count);
  record(player, receiver, refId, count, false);
  record(receiver, player, refId, count, true);
  tally(player, 'flowersGiven', count);
  tally(receiver, 'flowersReceived', count);
  receiver.push(CmdCode.FlowerBc, { playerName: player.nickname });
  if (count >= SPLENDID) post(player, RollingAndWorld, 'flowers', player.nickname, receiver.nickname, count);
  const charms = timesCell(charm!, count);
  // Only the giver is credited with charm given, though both receive it, and his own grant is the
  // reward returned.
  tally(player, 'charmGiven', toItems([charms])[0]!.count);
  receiver.grant(charms);
  return player.grant(charms);
});

/** Whom flowers have made the most charming. */
onRank(net.CmdRankType.charmRank, player => player.count(eCURRENCY_INITIAL_TYPE.Charming));

const list = (flowers: Record<number, number>) =>
  Object.entries(flowers).map(([id, count]) => ({ flowerRefId: Number(id), count }));

export const flower = feature(FOR_ALL, state, {
  FlowerRecord(player) {
    const people = player.world.players;
    return {
      record: player.flowerRecords.flatMap(({ playerId, ...entry }) => {
        // Entries about a player who is not found in the world are left out, here and in the
        // totals below.
        const one = people.get(playerId);
        return one ? [{ ...entry, player: inShort(one) }] : [];
      }),
      mutual: Object.entries(player.flowers).flatMap(([id, { given, received }]) => {
        const one = people.get(Number(id));
        return one ? [{ player: inShort(one), given: list(given), received: list(received) }] : [];
      }),
    };
  },

  FlowerSeen(player) {
    for (const entry of player.flowerRecords) entry.isNew = false;
  },
});
