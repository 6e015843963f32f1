/*
 * Keeps each player's manor: the areas open to him, the pieces standing in them, saved plans and
 * claimed rewards. Whatever is put up, by command, at moving in or as a resident grows, goes
 * through place, which checks it and reports the new prosperity. A piece that is put up stays
 * among the player's items, so placing and selling both compare the number owned with the number
 * standing.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { ManorTemplateRefMgr } from '@/data/ref/ManorTemplateRefMgr';
import {
  canStand,
  collected,
  FIRST_AREA,
  incomeRatio,
  layoutOf,
  MADE_AT_ONCE,
  NEW_PIECE,
  PLANS_AT_MOST,
  prosperityOf,
} from '@/game/view/manor/manorRules';
import { onIncomeRatio } from '../city';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { reach, tally } from '../stats';
import { hasFunction } from './funcOpen';
import { checkWords } from './player';

/**
 * Ids are handed out by counting lastId up, so they start at 1 and are not used again. A lastId of
 * 0 also tells that nothing was ever put up, which moving in and the life of residents go by.
 */
const state = {
  manor: {
    name: '',
    areaIds: [FIRST_AREA],
    furniture: [] as net.ICmdManorFurniture[],
    plans: [] as net.ICmdManorPlan[],
    rewards: [] as number[],
    lastId: 0,
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const owns = (player: Player) => (refId: number) => player.count(refId) > 0;
const furnitureRef = (refId: number) => ManorFurnitureRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);

/** The yard of a new manor, and what is left for its owner to arrange. */
const FIRST_YARD =
  '310037_0_0_0#310041_2_0_0#310041_4_0_0#310039_7_0_0#310041_0_2_1#310041_0_4_1#310039_0_7_0#310001_3_3_0#310002_5_3_0#310002_3_5_0#310040_7_3_0#310040_3_7_0';
const LEFT_OVER = '1_310002_1,1_310042_2';

/** Whoever finds his manor for the first time finds it furnished. */
function moveIn(player: Player) {
  // Taking every piece back leaves lastId as it is, so the manor is not furnished again; an empty
  // list could not tell the two cases apart.
  if (player.manor.lastId || !hasFunction(player, eOpenRefId.manor)) return;
  player.grant(LEFT_OVER);
  for (const piece of layoutOf(FIRST_AREA, FIRST_YARD)) {
    // Granted first, since place refuses a piece of which no spare one is owned.
    player.grant(piece.refId, 1);
    place(player, { ...piece, id: NEW_PIECE });
  }
}

/** What his complete suits add to the income of a player's shops, in ten-thousandths. */
onIncomeRatio('manorRatio', player => {
  // Worked out once here; the returned function only hands the number back.
  const ratio = incomeRatio(owns(player));
  return () => ratio;
});

export const manorProsperity = (player: Player) => prosperityOf(player.manor.furniture);

const manorOf = ({ manor, nickname }: Player) => ({
  name: manor.name || `${nickname}的庄园`,
  areaIds: manor.areaIds,
  furniture: manor.furniture,
});

/** Puts a piece to the others, if it is his, the area is open and there is room. */
function place(player: Player, piece: net.ICmdManorFurniture) {
  const { manor } = player;
  // Leaving out the piece itself lets it overlap its own old place and not count as used. With 2
  // stools owned and both standing, moving one compares 2 with 1 and passes; a third compares 2
  // with 2 and is refused.
  const others = manor.furniture.filter(({ id }) => id !== piece.id);
  if (!manor.areaIds.includes(piece.areaId)) refuse(ResultCode.areaLocked);
  if (!canStand(piece, others)) refuse(ResultCode.noRoom);
  if (player.count(piece.refId) <= placed(others, piece.refId)) refuse(ResultCode.furnitureUsedUp);
  // NEW_PIECE has to be falsy for this to give out an id; a moved piece keeps its own.
  const furniture = { ...piece, id: piece.id || ++manor.lastId };
  manor.furniture = [...others, furniture];
  reach(player, 'manorProsperity', manorProsperity(player));
  return furniture;
}

const placed = (furniture: net.ICmdManorFurniture[], refId: number) =>
  furniture.filter(piece => piece.refId === refId).length;

onRank(net.CmdRankType.homeProsperity, manorProsperity);

/** Residents put up another piece with every other level, one area after the other. */
onLife(resident => {
  const { manor } = resident;
  moveIn(resident);
  if (!manor.lastId) return;
  const rooms = ManorTemplateRefMgr.it.getRefs().filter(({ areaId }) => areaId !== FIRST_AREA);
  const { length } = manor.furniture.filter(({ areaId }) => areaId !== FIRST_AREA);
  // The rooms in a row make one list, and the number of pieces outside the yard is the place
  // reached in it. At level 21 with 8 of them standing, slice(8, 10.5) cuts at 10 and gives the
  // pieces at 8 and 9.
  const plan = rooms.flatMap(({ areaId, layout }) => layoutOf(areaId, layout));
  for (const piece of plan.slice(length, resident.level / 2)) {
    // Opened without cost or prosperity, and before place, which refuses a closed area.
    if (!manor.areaIds.includes(piece.areaId)) manor.areaIds.push(piece.areaId);
    resident.grant(piece.refId, 1);
    place(resident, { ...piece, id: NEW_PIECE });
  }
});

export const manor = feature({ fnId: eOpenRefId.manor, looks: ['ManorInfo', 'ManorVisit'] }, state, {
  ManorInfo(player) {
    moveIn(player);
    return {
      manor: manorOf(player),
      plan: player.manor.plans,
      rewardRefIds: player.manor.rewards,
    };
  },

  ManorVisit(player, { playerId }) {
    const host = player.world.players.get(playerId) ?? refuse(ResultCode.badRequest);
    return { playerId, manor: manorOf(host) };
  },

  ManorPlace(player, { furniture }) {
    // True for a new piece, the standing piece for an id of this manor, otherwise undefined.
    const known = furniture.id === NEW_PIECE || player.manor.furniture.find(({ id }) => id === furniture.id);
    // A piece that is moved stays what it is.
    if (!known || (known !== true && known.refId !== furniture.refId)) refuse(ResultCode.badRequest);
    return { furniture: place(player, furniture) };
  },

  ManorTakeBack({ manor }, { ids }) {
    // The pieces stay owned; ids that do not stand here are passed over.
    manor.furniture = manor.furniture.filter(({ id }) => !ids.includes(id));
    return { ids };
  },

  ManorArrange(player, { areaId, furniture }) {
    const { manor } = player;
    // The old pieces go first, freeing their room and their number. Each new piece is then checked
    // against those before it, so the order of the list matters. A refusal midway relies on the
    // request being undone whole.
    manor.furniture = manor.furniture.filter(piece => piece.areaId !== areaId);
    return { areaId, furniture: furniture.map(piece => place(player, { ...piece, id: NEW_PIECE, areaId })) };
  },

  ManorUnlockArea(player, { areaId }) {
    const area = ManorAreaRefMgr.it.getRef(areaId);
    if (!area || player.manor.areaIds.includes(areaId)) refuse(ResultCode.badRequest);
    if (manorProsperity(player) < area.prosperity) refuse(ResultCode.notEnoughProsperity);
    player.pay(area.cost);
    player.manor.areaIds.push(areaId);
    return { areaId };
  },

  ManorMake(player, { refId, count }) {
    if (count < 1 || count > MADE_AT_ONCE) refuse(ResultCode.badRequest);
    player.pay(timesCell(furnitureRef(refId).cost, count));
    tally(player, 'manorFurnitureMade', count);
    return { reward: player.grant(refId, count) };
  },

  /** Half of the material comes back. */
  ManorSell(player, { refId, count }) {
    const { cost } = furnitureRef(refId);
    if (count < 1) refuse(ResultCode.badRequest);
    // Only spare pieces can go: with 2 owned and 1 standing, selling 2 is refused.
    if (player.count(refId) - placed(player.manor.furniture, refId) < count) refuse(ResultCode.furnitureUsedUp);
    player.pay(refId, count);
    // For 3 pieces at 10 wood each, 10 * 1.5 = 15 come back.
    return { reward: player.grant(timesCell(cost, count / 2)) };
  },

  ManorSavePlan({ manor }, { planId, areaId }) {
    if (planId < 1 || planId > PLANS_AT_MOST) refuse(ResultCode.badRequest);
    if (!manor.areaIds.includes(areaId)) refuse(ResultCode.areaLocked);
    // Saving under a used number replaces that plan, whatever its area, but keeps its name.
    const old = manor.plans.find(plan => plan.planId === planId);
    // The plan shares its piece objects with the manor. It stays as saved because place puts in a
    // new object for a moved piece instead of changing the old one.
    const furniture = manor.furniture.filter(piece => piece.areaId === areaId);
    const plan = { planId, areaId, name: old?.name ?? `方案${planId}`, furniture };
    manor.plans = [...manor.plans.filter(other => other !== old), plan];
    return { plan };
  },

  ManorRenamePlan({ manor }, { planId, name }) {
    checkWords(name);
    const plan = manor.plans.find(plan => plan.planId === planId) ?? refuse(ResultCode.badRequest);
    plan.name = name;
    return { planId, name };
  },

  ManorRename({ manor }, { name }) {
    checkWords(name);
    manor.name = name;
    return { name };
  },

  ManorTakeReward(player, { rewardRefId }) {
    const { rewards } = player.manor;
    const ref = ManorRewardRefMgr.it.getRef(rewardRefId) ?? refuse(ResultCode.badRequest);
    if (rewards.includes(rewardRefId)) refuse(ResultCode.alreadyTaken);
    if (collected(ref.suitId, owns(player)) < ref.count) refuse(ResultCode.notCollected);
    rewards.push(rewardRefId);
    return { rewardRefId, reward: player.grant(ref.reward) };
  },
});
