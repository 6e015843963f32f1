/*
 * Lets a player rob carts that he meets on his road. The road holds a list of targets, replaced
 * when its time is over or when he refreshes it, and SuperFactoryPlunder picks one of them by
 * index, fights its team and grants the loot after a victory. Each talent sent out pays with a
 * count, stored as the time at which it comes back, so nothing needs to run when that time
 * arrives. Raises bought today strengthen the squads sent after them.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CREW, endOfTrip, RAISE } from '@/game/view/superFactory/factoryRules';
import { squadOf, strengthened } from '../battle/teams';
import { ofToday } from '../days';
import { checkFree } from '../duties';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { cartOf, describeTarget, findsOf, findTargets, road, stateOfTarget } from '../superFactory/road';
import { lootOf, rob, sufferRaids } from '../superFactory/workshops';
import { battle } from './battle';
import { checkOpen } from './funcOpen';

const { canPlunder, success } = net.SuperFactoryPlunderState;
const HOUR = 3600_000;
const MINUTE = 60_000;
/** Then others come by. */
const STAYS = 2 * HOUR;

const state = {
  ...road,
  /** When each plunder that a talent has spent comes back. */
  plunderSpent: {} as Record<number, number[]>,
  plunderToday: ofToday({ countsBought: 0, raises: 0 }),
};

/**
 * Merging these fields into Player lets the handlers read player.plunderSpent and
 * player.plunderToday with their types.
 */
type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const constant = (key: string) => GameUtil.getConstantRefNumber(key);
const cost = (key: string) => GameUtil.getConstantRefValue(key);
/**
 * Whole seconds, rounded up and not below 0: 1500 ms left give 2, a time gone by gives 0.
 */
const secondsUntil = (time: number, { now }: Player) => Math.max(Math.ceil((time - now) / 1000), 0);

/**
 * Times that have passed are filtered out on reading; the stored list itself stays as it is until
 * sendOut writes it anew.
 */
const spentOf = ({ plunderSpent, now }: Player, id: number) => (plunderSpent[id] ?? []).filter(time => time > now);

function describeTalent(player: Player, talentRefId: number) {
  const spent = spentOf(player, talentRefId);
  // With a plunderCount of 3 and one time still ahead, 2 are left. recoverTime is the nearest
  // return, and 0 when nothing is spent, because Math.min without arguments gives Infinity.
  const surplusCount = Math.max(constant('plunderCount') - spent.length, 0);
  return { talentRefId, surplusCount, recoverTime: spent.length ? Math.min(...spent) : 0 };
}

const restsLeft = ({ plunderToday }: Player) => constant('plunderCountsADay') - plunderToday.countsBought;

function renew(player: Player) {
  // The old list is dropped, so after this an index may stand for another target.
  player.plunderRoad.targets = findTargets(player);
  player.plunderRoad.renewAt = player.now + STAYS;
}

/** The road as it is now. Who hasn't looked for long sees others. */
function lookAround(player: Player) {
  checkOpen(player, eOpenRefId.supper);
  if (player.plunderRoad.renewAt <= player.now) renew(player);
  return player.plunderRoad;
}

function describeRoad(player: Player) {
  const { targets, renewAt, freeAt } = player.plunderRoad;
  return {
    surplusSecond: secondsUntil(renewAt, player),
    info: targets.map((target, index) => describeTarget(player, target, index)),
    surplusFreeRefreshSecond: secondsUntil(freeAt, player),
  };
}

/** Five who are free and not tired. It costs each of them a count, however it ends. */
function sendOut(player: Player, crew: number[]) {
  if (crew.length !== CREW) refuse(ResultCode.plunderCrew);
  checkFree(player, crew);
  const back = player.now + constant('plunderCountHours') * HOUR;
  for (const id of crew) {
    if (!describeTalent(player, id).surplusCount) refuse(ResultCode.plunderTired);
    // Writing the filtered list back also drops the times that have passed. Together with the
    // check above, a talent holds at most plunderCount of them.
    player.plunderSpent[id] = [...spentOf(player, id), back];
  }
}

export const superFactoryPlunder = feature({ fnId: eOpenRefId.supper, looks: ['SuperFactoryPlunderList'] }, state, {
  SuperFactoryPlunderList(player) {
    lookAround(player);
    const talentInfo = Object.keys(player.talents).map(id => describeTalent(player, Number(id)));
    const { raises } = player.plunderToday;
    return { ...describeRoad(player), talentInfo, addAtkCount: raises, restsLeft: restsLeft(player) };
  },

  SuperFactoryPlunderRefresh(player, { cost: isPaid }) {
    const road = lookAround(player);
    // A paid refresh leaves freeAt alone, so paying does not delay the next free one.
    if (isPaid) player.pay(cost('plunderRefreshCost'));
    else if (road.freeAt > player.now) refuse(ResultCode.plunderSoon);
    else road.freeAt = player.now + constant('plunderRefreshMinutes') * MINUTE;
    renew(player);
    return describeRoad(player);
  },

  SuperFactoryPlunder(player, { index, talentRefId: crew }) {
    // Whom he saw last, though others may have come by since.
    const target = player.plunderRoad.targets[index] ?? refuse(ResultCode.plunderOver);
    // A target whose refId is 0 belongs to no other player: nobody is robbed then, and the loot
    // comes straight from the goods of the cart.
    const owner = target.refId ? player.other(target.ownerId) : undefined;
    // Others may have been faster.
    if (owner) sufferRaids(owner);
    const cart = cartOf(player, target);
    const now = stateOfTarget(player, target, cart);
    // Asked before the end of the trip, so a target already robbed is reported as such even when
    // its cart has gone home.
    if (now === success) refuse(ResultCode.plunderDone);
    if (!cart || player.now >= endOfTrip(target.productId, target.startTime)) refuse(ResultCode.plunderOver);
    if (now !== canPlunder) refuse(ResultCode.plunderLate);
    // The crew pays its counts after the checks on the target, so a cart that is gone costs nobody
    // anything.
    sendOut(player, crew);
    // RAISE is a percentage: if it were 10, two raises would give a factor of 1.2.
    const squad = strengthened(squadOf(player, crew), 1 + (player.plunderToday.raises * RAISE) / 100);
    const result = battle(player, cart.team, squad);
    if (!result.isVictory) return { result, reward: [] };
    // A defeat has returned above, so the mark is set for victories alone.
    target.isDone = true;
    const { playerId, nickname: name } = player;
    const loot = owner ? rob(owner.workshops[target.refId]!, { playerId, name }) : lootOf(cart.goods);
    const reward = [...loot, ...findsOf(target)].flatMap(({ itemRefId, count }) => player.grant(itemRefId!, count!));
    return { result, reward };
  },

  SuperFactoryAddAtk(player) {
    if (player.plunderToday.raises >= constant('plunderAtkMost')) refuse(ResultCode.plunderRaised);
    player.pay(cost('plunderAtkCost'));
    // The prefix form answers with the new number: the first raise of a day gives 1.
    return { addAtkCount: ++player.plunderToday.raises };
  },

  SuperFactoryPlunderBuyCount(player, { talentRefId }) {
    if (!player.talents[talentRefId]) refuse(ResultCode.talentMissing);
    if (!spentOf(player, talentRefId).length) refuse(ResultCode.plunderFresh);
    if (!restsLeft(player)) refuse(ResultCode.plunderCountsGone);
    player.pay(cost('plunderCountCost'));
    player.plunderToday.countsBought++;
    // Removing the whole entry brings back every count of this talent for one payment, not just
    // the nearest.
    delete player.plunderSpent[talentRefId];
    return { talentInfo: describeTalent(player, talentRefId), restsLeft: restsLeft(player) };
  },
});
