import { CmdCode, net } from '@gen/net';
import type { ClothingSuitRef } from '@gen/refs';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import {
  expToNext,
  isComplete,
  itemsForLevel,
  type SuitProgress,
  stageCost,
  suitRatios,
  UNTRAINED,
} from '@/game/view/dress/suitRules';
import { onChange } from '../changes';
import { post } from '../chat/channels';
import { onIncomeRatio } from '../city';
import { forReading } from '../engine/Fields';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { reach } from '../stats';

/** From so many stars on, the town talks of a suit. */
const SPLENDID = 5;
/** Pieces of clothing and suits bear these numbers. */
const FIRST_PIECE = 501_000;
const FIRST_SUIT = 508_000;

const state = {
  /** Only suits that were trained are here. */
  suits: {} as Record<number, SuitProgress>,
  suitRewards: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const completeSuits = (player: Player) =>
  ClothingSuitRefMgr.it.getRefs().filter(suit => isComplete(suit, refId => player.count(refId) > 0));

export function completeSuit(player: Player, refId: number) {
  const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(refId) ?? refuse(ResultCode.badRequest);
  return isComplete(suit, piece => player.count(piece) > 0) ? suit : refuse(ResultCode.suitIncomplete);
}

/** Reward cell of the suit for the player's own figure, piece by piece. */
export function suitCell({ gender }: Player, suitId: number, maleSuitId: number) {
  const refId = gender === net.CmdGenderEnum.MALE ? maleSuitId : suitId;
  const pieces = ClothingSuitRefMgr.it.getPieces({ refId });
  return pieces.map(piece => `${net.CmdItemType.clothing}_${piece}_1`).join(',');
}

const progressOf = ({ suits }: Player, refId: number) => suits[refId] ?? UNTRAINED;

const infoOf = (player: Player, { refId }: ClothingSuitRef) => ({
  refId,
  level: progressOf(player, refId).level,
  canReward: !player.suitRewards.includes(refId),
});

/** What his suits add to the income of a shop, in ten-thousandths. */
onIncomeRatio('clothesRatio', player => suitRatios(completeSuits(player), refId => progressOf(player, refId)));

/** Plain clothes come with the player's level, and a suit that was given as a whole falls into its pieces. */
export function followClothes(player: Player) {
  for (const { refId, level } of ClothingRefMgr.it.getPlainRefs()) {
    if (level <= player.level && !player.count(refId)) player.grant(refId, 1);
  }
  for (const suit of ClothingSuitRefMgr.it.getRefs()) {
    const count = player.count(suit.refId);
    if (!count) continue;
    player.pay(suit.refId, count);
    for (const piece of ClothingSuitRefMgr.it.getPieces(suit)) player.grant(piece, count);
  }
  reach(player, 'suits', completeSuits(player).length);
  const pieces = forReading(() => countPieces(player));
  reach(player, 'clothes', pieces);
}

function countPieces({ items }: Player) {
  let pieces = 0;
  for (const key in items) {
    const id = Number(key);
    if (id >= FIRST_PIECE && id < FIRST_SUIT && items[id]) pieces++;
  }
  return pieces;
}

onChange((player, before, itemIds) => {
  if (!itemIds.length) return;
  const owned = (refId: number) => !!before.items[refId];
  for (const suit of completeSuits(player)) {
    if (!isComplete(suit, owned)) player.push(CmdCode.ClothingSuitActiveBc, { info: infoOf(player, suit) });
  }
});

export const suit = feature(state, {
  ClothingSuitInfoList: player => ({ info: completeSuits(player).map(suit => infoOf(player, suit)) }),

  ClothingSuitProgressList: ({ suits }) => ({
    info: Object.entries(suits).map(([refId, progress]) => ({ refId: Number(refId), ...progress })),
  }),

  /** Takes as many level items as the next level still needs. */
  ClothingSuitLevelUp(player, { refId }) {
    const suit = completeSuit(player, refId);
    const progress = { ...progressOf(player, refId) };
    const needed = expToNext(suit, progress) ?? refuse(ResultCode.suitTopLevel);
    const items = itemsForLevel(needed - progress.exp, id => player.count(id)) ?? refuse(ResultCode.itemShort);
    for (const { id, count } of items.used) player.pay(id, count);
    progress.level++;
    progress.exp = items.over;
    player.suits[refId] = progress;
    player.push(CmdCode.ClothingSuitProgressBc, { info: { refId, ...progress } });
    return { refId, Level: progress.level };
  },

  ClothingSuitStageUp(player, { refId }) {
    const suit = completeSuit(player, refId);
    const progress = { ...progressOf(player, refId) };
    player.pay(stageCost(suit, progress.stage) ?? refuse(ResultCode.suitTopStage));
    progress.stage++;
    player.suits[refId] = progress;
    return { refId, stage: progress.stage };
  },

  ClothingSuitReward(player, { suitRefId }) {
    const { reward, name, star } = completeSuit(player, suitRefId);
    if (player.suitRewards.includes(suitRefId)) refuse(ResultCode.alreadyTaken);
    player.suitRewards.push(suitRefId);
    if (star >= SPLENDID) post(player, net.ChatChannel.RollingAndWorld, 'suit', player.nickname, name);
    return { suitRefId, reward: player.grant(reward) };
  },
});
