/*
 * Scores the players of a city and answers with the resulting lists, the player's own place and a
 * reward for cheering. The calls at load time tell the ranks module how a score is counted, or how
 * a list joined with the neighbouring towns is built. A request then goes through listOf, which
 * asks placesOf for sorted rows and has describe turn them into messages. Cheering uses the same
 * places and notes the ranking in the player's state, where canCheer looks it up both for the list
 * and for the claim.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { written } from '@/qj/net/Message';
import { recall } from '@/qj/util/recall';
import { ofToday } from '../days';
import { forReading } from '../engine/Remembered';
import { FOR_ALL, feature } from '../feature';
import { Player } from '../Player';
import { describeRank, onList, onRank, type Placed, placesOf, ranking } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { type Neighbour, neighboursOf } from '../towns';
import { shownOutfit } from './dress';

/**
 * Default size of a page and also its upper limit, see listOf.
 */
const ROWS = 100;
const CHARM_TITLE = 1900021;

// The factor 60 stands again where neighbours are scored below. The two must stay equal, or
// residents and guests would be sorted by different scales.
onRank(net.CmdRankType.makeMoney, player => player.makeMoneySpeed * 60);
// Counts kinds, not pieces: three of one dress are one. An item whose count fell to 0 may still
// have its key, hence the check for more than 0, and ids that the clothing table does not know are
// left out.
onRank(
  net.CmdRankType.clothingCount,
  ({ items }) =>
    Object.keys(items).filter(id => items[Number(id)]! > 0 && ClothingRefMgr.it.getClothingRefById(Number(id))).length,
);

/** A ranking of this city and the neighbouring towns together. */
function onTowns(type: net.CmdKfRankType, own: net.CmdRankType, score: (one: Neighbour) => number) {
  onList(type as number, (player, size) => {
    // Neighbours come with no ranking of their own, so they are scored here and brought into the
    // same shape as the rows of the city.
    const guests = neighboursOf(player).map(one => ({ one, value: score(one) }));
    // The spread makes a new array, so sorting leaves the list from ranking as it was. The sort is
    // stable: on equal scores people of this city stay ahead of guests.
    const all = [...ranking(player, own), ...guests].sort((a, b) => b.value - a.value);
    const mine = all.findIndex(({ one }) => one === player);
    // The place is looked up in the whole list and counts from 1, so with a size of 100 a player
    // at index 149 is told 150 although the rows end before him. Who is not in the list gets place
    // -1 and score 0.
    return { rows: all.slice(0, size), place: mine < 0 ? -1 : mine + 1, score: all[mine]?.value ?? 0 };
  });
}
onTowns(net.CmdKfRankType.kfActivityMakeMoney, net.CmdRankType.makeMoney, one => one.makeMoneySpeed * 60);
onTowns(net.CmdKfRankType.kfActivityPower, net.CmdRankType.power, ({ power }) => power);

const state = {
  /** Rankings whose leaders he has cheered for. */
  cheers: ofToday({ types: [] as net.CmdRankType[] }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Somebody as lists show him. */
export const listed = (player: Player, playerScore: number): net.ICmdRankDataInfo => ({
  playerId: player.playerId,
  playerName: player.nickname,
  playerPersonality: player.playerPersonality,
  playerScore,
  identityRefId: player.identityRefId,
  vipLevel: player.vipLevel,
  level: player.level,
});

/** By the row of the list, which is another one as soon as the player has changed. */
const cards = new WeakMap<Placed, net.ICmdRankDataInfo>();

/**
 * A resident is described in one of two ways. If the ranking has details to add, the message is
 * built anew and the details win over equal fields of listed. Otherwise the written message is
 * kept under its row object, so a row must be replaced, not altered, when its player changes.
 */
function describe(type: net.CmdRankType, row: Placed): net.ICmdRankDataInfo {
  const { one, value: playerScore } = row;
  if (one instanceof Player) {
    const more = describeRank(type, one);
    if (more) return { ...listed(one, playerScore), ...more };
    return recall(cards, row, () => written(net.CmdRankDataInfo, listed(one, playerScore)));
  }
  // A neighbour is no Player: his fields are picked by name, and he brings his town's serverId and
  // his clothes with him.
  const { playerId, playerName, playerPersonality, identityRefId, vipLevel, level, serverId, look } = one;
  const self = { playerId, playerName, playerPersonality, identityRefId, vipLevel, level };
  return { ...self, playerScore, serverId, clothingRefIds: look };
}

/**
 * A type that the ranking table does not know gives false, so no reward is offered for it.
 */
const canCheer = (player: Player, type: net.CmdRankType) =>
  !!RankRefMgr.it.getRankRefById(type) && !player.cheers.types.includes(type);

function listOf(player: Player, type: net.CmdRankType, index = 0, size = ROWS): net.ICmdRankListRspInfo {
  // With index 100 and a size of 500 the end is 200, and rows 100 to 199 are sent.
  const end = index + Math.min(size, ROWS);
  // At least one row is asked for even when the page is empty, because dailyReward below needs to
  // know whether anybody is ranked at all.
  const { rows, place, score } = placesOf(player, type, Math.max(end, 1));
  return {
    type,
    rankInfos: forReading(() => rows.slice(index, end).map(row => describe(type, row))),
    myRank: {
      myRank: place,
      myScore: score,
      dailyReward: canCheer(player, type) && rows.length > 0,
    },
  };
}

function onPodium(one: Player | Neighbour) {
  // Both branches return the same shape, so the client need not know whether the winner lives
  // here. A neighbour has no background to show and gets 0.
  const { playerId } = one;
  if (!(one instanceof Player))
    return { playerId, playerName: one.playerName, look: { clothingRefId: one.look }, clothingBmgRefId: 0 };
  const { outfit, background } = shownOutfit(one);
  return { playerId, playerName: one.nickname, look: outfit.look, clothingBmgRefId: background };
}

export const rank = feature({ ...FOR_ALL, others: { RankDailyReward: eOpenRefId.rank } }, state, {
  RankInfo: (player, { type, index }) => listOf(player, type, index),

  /** Without a wish: how the player stands in every ranking of the city. */
  RankListInfo(player, { reqInfo }) {
    // A page size of 0 leaves rankInfos empty, while place, score and dailyReward are still filled
    // in.
    const all = RankRefMgr.it.getAllRefs().map(({ refId }) => ({ type: refId, index: 0, pageSize: 0 }));
    // A request is cut to as many entries as there are rankings, which bounds the work that a
    // single message can cause.
    const wanted = reqInfo.length ? reqInfo.slice(0, all.length) : all;
    return { rspInfo: wanted.map(({ type, index, pageSize }) => listOf(player, type, index, pageSize)) };
  },

  /** A cheer for the first one. Who is it himself by his charm, has a title for a week. */
  RankDailyReward(player, { type }) {
    // Everything that can be refused here comes before the push below, so a refused cheer is not
    // used up. That holds for a ranking that has nobody in it yet, too.
    const row = RankRefMgr.it.getRankRefById(type) ?? refuse(ResultCode.badRequest);
    if (!canCheer(player, type)) refuse(ResultCode.alreadyTaken);
    const first = placesOf(player, type, 1).rows[0]?.one ?? refuse(ResultCode.notCollected);
    player.cheers.types.push(type);
    // Compares the player objects themselves. The title comes on top of the usual reward, and both
    // are returned as one list.
    const isCharming = type === net.CmdRankType.charmRank && first === player;
    const reward = [...player.grant(row.reward), ...(isCharming ? player.grant(CHARM_TITLE, 1) : [])];
    return { type, reward, show: onPodium(first) };
  },
});
