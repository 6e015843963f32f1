/*
 * Keeps track of which clothing suits are complete, trains them and pays out their rewards.
 * Completeness is worked out from the pieces held, while only training progress and taken rewards
 * are stored. That one list of complete suits feeds the income of shops, the statistics, the page
 * and the push for a newly finished suit. Training has two separate tracks, level and stage, and
 * both demand that the suit is whole at that moment.
 */
import { CmdCode, net } from '@gen/net';
import type { ClothingSuitRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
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
import { withoutDouble } from '../dress/doubles';
import { remembered } from '../engine/Remembered';
import { type Door, feature } from '../feature';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { reach } from '../stats';

/** From so many stars on, the town talks of a suit. */
const SPLENDID = 5;

const state = {
  /** Only suits that were trained are here. */
  suits: {} as Record<number, SuitProgress>,
  suitRewards: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const pieces = heldAmong(() => ClothingRefMgr.it.getRefs().map(({ refId }) => refId));
const wholeSuits = heldAmong(() => ClothingSuitRefMgr.it.getRefs().map(({ refId }) => refId));
/**
 * Clothes that the player's level entitles him to but that he does not hold yet.
 */
const dueClothes = remembered((player: Player) =>
  ClothingRefMgr.it.getPlainRefs().filter(({ refId, level }) => level <= player.level && !player.count(refId)),
);

export const completeSuits = remembered((player: Player) => {
  const owned = new Set(pieces(player));
  return ClothingSuitRefMgr.it.getRefs().filter(suit => isComplete(suit, refId => owned.has(refId)));
});

/**
 * Checks a single suit straight from the item counts, and returns its row so that callers need not
 * look it up again.
 */
export function completeSuit(player: Player, refId: number) {
  const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(refId) ?? refuse(ResultCode.badRequest);
  return isComplete(suit, piece => player.count(piece) > 0) ? suit : refuse(ResultCode.suitIncomplete);
}

/** Reward cell of the suit for the player's own figure, piece by piece: for what he has already comes what it is worth. */
export function suitCell(player: Player, suitId: number, maleSuitId: number) {
  const refId = player.gender === net.CmdGenderEnum.MALE ? maleSuitId : suitId;
  // Each piece becomes a cell of type, id and count, with the count 1; the cells are then joined
  // by commas.
  const cells = ClothingSuitRefMgr.it.getPieces({ refId }).map(piece => `${net.CmdItemType.clothing}_${piece}_1`);
  return cells.map(reward => withoutDouble(player, reward)).join(',');
}

/**
 * Suits without a record share the one UNTRAINED object, so the result is for reading only;
 * whoever wants to change it takes a copy first.
 */
const progressOf = ({ suits }: Player, refId: number) => suits[refId] ?? UNTRAINED;

/**
 * canReward says only that the reward was not taken yet. Whether the suit is complete is for the
 * caller to know.
 */
const infoOf = (player: Player, { refId }: ClothingSuitRef) => ({
  refId,
  level: progressOf(player, refId).level,
  canReward: !player.suitRewards.includes(refId),
});

/** What his suits add to the income of a shop, in ten-thousandths. */
onIncomeRatio('clothesRatio', player => suitRatios(completeSuits(player), refId => progressOf(player, refId)));

/** Plain clothes come with the player's level, and a suit that was given as a whole falls into its pieces. */
export function followClothes(player: Player) {
  for (const { refId } of dueClothes(player)) player.grant(refId, 1);
  for (const refId of wholeSuits(player)) {
    // The number held is read before paying, because it is needed again for the pieces: two suits
    // are taken away and two of every piece are given.
    const count = player.count(refId);
    player.pay(refId, count);
    for (const piece of ClothingSuitRefMgr.it.getPieces({ refId })) player.grant(piece, count);
  }
  // Counted after the grants above, so that clothes gained just now are included.
  reach(player, 'suits', completeSuits(player).length);
  reach(player, 'clothes', pieces(player).length);
}

onChange(completeSuits, (player, complete, before) => {
  // Only suits missing from the earlier list are announced, so a change that finishes one suit
  // does not repeat the others.
  for (const suit of complete)
    if (!before.includes(suit)) player.push(CmdCode.ClothingSuitActiveBc, { info: infoOf(player, suit) });
});

const door: Door = { fnId: eOpenRefId.Dress_Suit, looks: ['ClothingSuitInfoList', 'ClothingSuitProgressList'] };

export const suit = feature(door, state, {
  ClothingSuitInfoList: player => ({ info: completeSuits(player).map(suit => infoOf(player, suit)) }),

  ClothingSuitProgressList: ({ suits }) => ({
    info: Object.entries(suits).map(([refId, progress]) => ({ refId: Number(refId), ...progress })),
  }),

  /** Takes as many level items as the next level still needs. */
  ClothingSuitLevelUp(player, { refId }) {
    const suit = completeSuit(player, refId);
    // A copy, because this may be the shared UNTRAINED object; raising that would raise all
    // untrained suits. It is stored only after everything is paid.
    const progress = { ...progressOf(player, refId) };
    const needed = expToNext(suit, progress) ?? refuse(ResultCode.suitTopLevel);
    // Only the gap is asked for: if 100 are needed and 30 are there, items must bring 70. If they
    // come to 80, the 10 left over become the experience of the new level.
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
    // No cost for the current stage means that it is the last one. The price is looked up before
    // the stage goes up.
    player.pay(stageCost(suit, progress.stage) ?? refuse(ResultCode.suitTopStage));
    progress.stage++;
    player.suits[refId] = progress;
    return { refId, stage: progress.stage };
  },

  ClothingSuitReward(player, { suitRefId }) {
    const { reward, name, star } = completeSuit(player, suitRefId);
    if (player.suitRewards.includes(suitRefId)) refuse(ResultCode.alreadyTaken);
    // Marked as taken before the grant, so the suit cannot be claimed a second time.
    player.suitRewards.push(suitRefId);
    if (star >= SPLENDID) post(player, net.ChatChannel.RollingAndWorld, 'suit', player.nickname, name);
    return { suitRefId, reward: player.grant(reward) };
  },
});
