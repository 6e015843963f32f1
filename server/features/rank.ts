import { net } from '@gen/net';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { ofToday } from '../days';
import { feature } from '../feature';
import type { Player } from '../Player';
import { describeRank, onRank, placesOf, ranking } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { shownOutfit } from './dress';

const ROWS = 100;
const CHARM_TITLE = 1900021;

onRank(net.CmdRankType.makeMoney, player => player.makeMoneySpeed * 60);
onRank(
  net.CmdRankType.clothingCount,
  ({ items }) =>
    Object.keys(items).filter(id => items[Number(id)]! > 0 && ClothingRefMgr.it.getClothingRefById(Number(id))).length,
);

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

const describe = (type: net.CmdRankType, player: Player, playerScore: number) => ({
  ...listed(player, playerScore),
  ...describeRank(type, player),
});

const canCheer = (player: Player, type: net.CmdRankType) =>
  !!RankRefMgr.it.getRankRefById(type) && !player.cheers.types.includes(type);

function listOf(player: Player, type: net.CmdRankType, index = 0, size = ROWS): net.ICmdRankListRspInfo {
  const { rows, place, score } = placesOf(player, type, index + Math.min(size, ROWS));
  return {
    type,
    rankInfos: rows.slice(index).map(({ one, value }) => describe(type, one, value)),
    myRank: {
      myRank: place,
      myScore: score,
      dailyReward: canCheer(player, type) && (place > 0 || ranking(player, type).length > 0),
    },
  };
}

export const rank = feature(state, {
  RankInfo: (player, { type, index }) => listOf(player, type, index),

  /** Without a wish: how the player stands in every ranking of the city. */
  RankListInfo(player, { reqInfo }) {
    const all = RankRefMgr.it.getAllRefs().map(({ refId }) => ({ type: refId, index: 0, pageSize: 0 }));
    const wanted = reqInfo.length ? reqInfo.slice(0, all.length) : all;
    return { rspInfo: wanted.map(({ type, index, pageSize }) => listOf(player, type, index, pageSize)) };
  },

  /** A cheer for the first one. Who is it himself by his charm, has a title for a week. */
  RankDailyReward(player, { type }) {
    const row = RankRefMgr.it.getRankRefById(type) ?? refuse(ResultCode.badRequest);
    if (!canCheer(player, type)) refuse(ResultCode.alreadyTaken);
    const first = ranking(player, type)[0]?.one ?? refuse(ResultCode.notCollected);
    player.cheers.types.push(type);
    const isCharming = type === net.CmdRankType.charmRank && first === player;
    const { outfit, background } = shownOutfit(first);
    return {
      type,
      reward: [...player.grant(row.reward), ...(isCharming ? player.grant(CHARM_TITLE, 1) : [])],
      show: {
        playerId: first.playerId,
        playerName: first.nickname,
        look: outfit.look,
        clothingBmgRefId: background,
      },
    };
  },
});
