/*
 * Runs a player's shops: buying, extending, staffing, decorating and resetting them, and paying
 * what they earn. Requests that change a shop check their conditions, take the price with
 * player.pay where there is one, change the entry in `industries`, and answer with a fresh
 * description. Level and workers are kept twice: the present values, which a reset takes back, and
 * `best`, which keeps renown and statistics from being given again. Income goes by time and is
 * settled by collect.
 */
import { CmdCode, net } from '@gen/net';
import {
  eBUILDING_INDUSTRY_REFID,
  eBUILDING_INDUSTRY_STATE,
  eCURRENCY_INITIAL_TYPE,
  eUSE_TYPE,
} from '@/data/constants';
import { BuildingDecorateRefMgr } from '@/data/ref/BuildingDecorateRefMgr';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { DecorateOpera, HIRED_AT_ONCE, TalentOpera } from '@/game/view/building/operations';
import { extensionCost, extensionRenown, extensionsFor, workerCost } from '@/game/view/building/shopIncome';
import { post } from '../chat/channels';
import { boughtShop, collect, paySeconds, shopIncome } from '../city';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { giveBack, reach, tally } from '../stats';
import { celebrate, growPoints, payTaps } from './celebration';
import { furnish } from './furniture';
import { onUse } from './item';

const { DOLLAR, RENOWN } = eCURRENCY_INITIAL_TYPE;
const { notUnlock, canUnlock, isUnlock } = eBUILDING_INDUSTRY_STATE;
/**
 * Marks a place that is open but empty. A closed place has no entry in the array at all.
 */
const NOBODY = -1;

const newShop = {
  level: 1,
  workers: 0,
  /** Who is stationed in each open place. */
  talents: [] as number[],
  decoration: 0,
  /** What a reset cannot undo: renown is given, and work is counted, once for each step. */
  best: { level: 1, workers: 0 },
};
type Industry = typeof newShop;

const state = {
  /** The shops that were bought. */
  industries: recordOf(newShop),
  decorations: [] as number[],
  buildingTenCount: false,
  /** The level up to which its gifts are given. */
  welcomedLevel: 0,
  /** Coins a minute, the time up to which they are paid, what was left of the last coin, and what came in unseen. */
  earning: { perMinute: 0, since: 0, rest: 0, unseen: { time: 0, dollar: 0 } },
  /** The times up to which taps on the residence and celebration points are given. */
  tappedUntil: 0,
  pointsUntil: 0,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Also describes the residence and shops not bought yet. Without an entry in `industries` they
 * show as level 1 without decoration.
 */
const baseOf = (player: Player, refId: number) => {
  const shop = player.industries[refId];
  return { refId, level: shop?.level ?? 1, decorateRefId: shop?.decoration ?? 0 };
};

const placesOf = (shop?: Industry) => (shop?.talents ?? []).map((refId, index) => ({ index, refId }));

export function describeShop(player: Player, refId: number): net.ICmdIndustryInfoVO {
  const shop = player.industries[refId];
  const ready = player.level >= BuildingRefMgr.it.getBuildingRefById(refId)!.playerLevel;
  // A bought shop counts as unlocked whatever the player's level. The level decides just between
  // the other two states.
  return {
    baseInfo: baseOf(player, refId),
    workerNum: shop?.workers ?? 0,
    talentInfo: placesOf(shop),
    state: shop ? isUnlock : ready ? canUnlock : notUnlock,
    workerCost: workerCost(refId, shop?.workers ?? 0),
  };
}

/** A shop has the places that its level allows. Who stands in one that closes is free again. */
function setPlaces(shop: Industry) {
  const { places } = BuildingLevelRefMgr.it.getBuildingLevelRef(shop.level)!;
  // Builds the array anew at the right length. With one place [7, 9] becomes [7], with three it
  // becomes [7, 9, -1]. This must run after each change of level.
  shop.talents = Array.from({ length: places }, (_, place) => shop.talents[place] ?? NOBODY);
}

onUse(eUSE_TYPE.income, (player, { effectValue }, count) => {
  // Nobody opens a bag that would be empty.
  if (!player.makeMoneySpeed) refuse(ResultCode.shopNotBought);
  // The bags are paid in one go: three with an effectValue of 600 pay 1,800 seconds.
  return paySeconds(player, Number(effectValue) * count);
});

/**
 * Makes one extension or refuses it. Price, renown needed and renown given all go by the level
 * being left, so they are read before the level rises.
 */
function extend(player: Player, refId: number) {
  const shop = boughtShop(player, refId);
  const levels = BuildingLevelRefMgr.it;
  if (shop.level >= levels.topLevel) refuse(ResultCode.shopTopLevel);
  const needed = extensionRenown(refId, shop.level);
  // Renown is a threshold here and is not spent. The dollars are what the extension costs.
  if (player.count(RENOWN) < needed) refuse(ResultCode.shopRenown, `${needed}`);
  player.pay(DOLLAR, extensionCost(refId, shop.level));
  const { renown } = levels.getBuildingLevelRef(shop.level)!;
  shop.level++;
  setPlaces(shop);
  // Levels regained after a reset end here. With a best level of 4, going from 1 back to 4 costs
  // money but brings no renown and no statistics, and level 5 brings both again.
  if (shop.level <= shop.best.level) return;
  shop.best.level = shop.level;
  tally(player, 'shopExtensions');
  reach(player, 'shopLevel', shop.level);
  // The shop's id is a factor: a level worth 20 gives 60 in shop 3.
  player.grant(RENOWN, renown * refId);
}

export const building = feature(FOR_ALL, state, {
  BuildingInfoList(player) {
    const income = collect(player);
    growPoints(player);
    // Nothing is pushed when no coin came in.
    if (income.dollar) player.push(CmdCode.OfflineIncomeBc, income);
    return {
      house: baseOf(player, eBUILDING_INDUSTRY_REFID.houseRefId),
      industry: BuildingRefMgr.it.getAllRefs().map(({ refId }) => describeShop(player, refId)),
      decorate: player.decorations.map(refId => ({ refId, state: 1 })),
    };
  },

  ClickHouse(player, { count }) {
    // Runs even for a count of 0, so a client can ask for its income without tapping.
    collect(player);
    growPoints(player);
    return { count: payTaps(player, count) };
  },

  UnlockIndustry(player, { buildingRefId }) {
    const { playerLevel, cost, name } =
      BuildingRefMgr.it.getBuildingRefById(buildingRefId) ?? refuse(ResultCode.badRequest);
    if (player.industries[buildingRefId]) refuse(ResultCode.badRequest);
    if (player.level < playerLevel) refuse(ResultCode.shopCondition);
    player.pay(cost);
    // A deep copy, because `talents` and `best` are objects. With a shallow one all shops would
    // share one `best`.
    const shop = structuredClone(newShop);
    setPlaces(shop);
    player.industries[buildingRefId] = shop;
    // Nobody can sell without a counter.
    const [counter] = BuildingFurnitureRefMgr.it.getRefsOfBuilding(buildingRefId);
    furnish(player, counter!.refId);
    tally(player, 'shopsBought');
    post(player, net.ChatChannel.System, `shop${buildingRefId}`, player.nickname, name);
    // extend reports levels above the best one, which starts at 1, so level 1 has to be reported
    // here.
    reach(player, 'shopLevel', 1);
    return { industry: describeShop(player, buildingRefId) };
  },

  BuildingLevelUp(player, { buildingRefId, times }) {
    const shop = boughtShop(player, buildingRefId);
    const renown = player.count(RENOWN);
    // Asks anew at each call, since every extension changes the shop's level and the player's
    // dollars and perhaps his renown.
    const isReady = () => extensionsFor({ refId: buildingRefId, ...shop }, player.count(DOLLAR), player.count(RENOWN));
    // The first extension is tried without asking, so that the player learns why it is refused.
    // The further ones stop quietly: 1,000 times with money for two makes two.
    extend(player, buildingRefId);
    for (let done = 1; done < (times ?? 1) && isReady(); done++) extend(player, buildingRefId);
    player.push(CmdCode.IndustryInfoBc, { industry: [describeShop(player, buildingRefId)] });
    const gained = player.count(RENOWN) - renown;
    // Extensions up to the former best level give no renown, and then the list is empty.
    return { info: baseOf(player, buildingRefId), reward: gained ? toItems([RENOWN, gained]) : [] };
  },

  IndustryRecruitment(player, { buildingRefId, count }) {
    const shop = boughtShop(player, buildingRefId);
    // Besides the upper limit this keeps out 0 and negative numbers, which would otherwise reduce
    // the staff.
    if (count < 1 || count > HIRED_AT_ONCE) refuse(ResultCode.badRequest);
    const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(player.level)!;
    if (shop.workers + count > maxWorkerNum) refuse(ResultCode.workersFull);
    // Must come before the workers are added, as the price depends on how many are there already.
    player.pay(DOLLAR, workerCost(buildingRefId, shop.workers, count));
    shop.workers += count;
    // Counts what goes beyond the former best. After a reset from 10 workers, hiring 8 counts 0
    // and hiring 4 more counts 2.
    const more = Math.max(shop.workers - shop.best.workers, 0);
    shop.best.workers += more;
    tally(player, 'workersHired', more);
    return { buildingRefId, workerNum: shop.workers, workerCost: workerCost(buildingRefId, shop.workers) };
  },

  WorkerTenCount(player, { tenCount }) {
    player.buildingTenCount = tenCount;
    return { tenCount };
  },

  /** Somebody who works elsewhere moves over; who stood in the place is free again. */
  IndustryTalentOpera(player, { buildingRefId, talentInfo: { index, refId }, type }) {
    const shop = boughtShop(player, buildingRefId);
    // Undefined means that the shop has no such place at this level. An empty place holds -1 and
    // passes.
    if (shop.talents[index] === undefined) refuse(ResultCode.areaLocked);
    if (type === TalentOpera.station) {
      if (!player.talents[refId]) refuse(ResultCode.badRequest);
      // A talent stands in one place at most, so the first shop found is the one. Object keys are
      // strings, hence the conversions to numbers.
      const [left] = Object.keys(player.industries).filter(id => player.industries[+id]!.talents.includes(refId));
      const former = left && player.industries[+left]!;
      // The old place must be cleared before the new one is filled. For [-1, 7] with 7 moving to
      // place 0 this gives [7, -1]. The other way round, indexOf would find the new place first
      // and empty it, leaving [-1, 7].
      if (former) former.talents[former.talents.indexOf(refId)] = NOBODY;
      shop.talents[index] = refId;
      tally(player, 'talentsStationed');
      // The answer describes the target shop alone, so the client hears of the shop he left by a
      // push.
      if (left && +left !== buildingRefId) {
        player.push(CmdCode.IndustryInfoBc, { industry: [describeShop(player, +left)] });
      }
    } else shop.talents[index] = NOBODY;
    return { buildingRefId, talentInfo: placesOf(shop), type };
  },

  /** Everything that was paid for workers and extensions comes back. */
  ResetIndustry(player, { buildingRefId }) {
    const shop = boughtShop(player, buildingRefId);
    // Stationed talents or a decoration do not make a shop worth resetting.
    if (shop.level === 1 && !shop.workers) refuse(ResultCode.shopUntouched);
    // What was paid is worked out again from the price rules, not recorded. It must be done before
    // level and workers are set back. For level 4 the loop adds the prices of levels 1, 2 and 3.
    let paid = workerCost(buildingRefId, 0, shop.workers);
    for (let level = 1; level < shop.level; level++) paid += extensionCost(buildingRefId, level);
    // `best` stays as it is. Otherwise a player could earn the same renown again after each reset.
    Object.assign(shop, { level: 1, workers: 0 });
    setPlaces(shop);
    return { industry: describeShop(player, buildingRefId), reward: giveBack(player, DOLLAR, paid) };
  },

  UnlockDecorate(player, { decorateRefId: refId }) {
    const row = BuildingDecorateRefMgr.it.getDecorateRefById(refId);
    if (!row || player.level < row.playerLevel || player.decorations.includes(refId)) refuse(ResultCode.badRequest);
    player.pay(row.cost);
    player.decorations.push(refId);
    return { decorate: { refId, state: 1 } };
  },

  DecorateOpera(player, { buildingRefId, decorateRefId, type }) {
    const shop = boughtShop(player, buildingRefId);
    if (!player.decorations.includes(decorateRefId)) refuse(ResultCode.badRequest);
    // Taking off sets 0, the value for no decoration.
    shop.decoration = type === DecorateOpera.putOn ? decorateRefId : 0;
    return { buildingInfo: baseOf(player, buildingRefId) };
  },

  StartActivity: player => celebrate(player),

  BuildingMakeMoneySpeed(player, { buildingRefId }) {
    // Called for its refusal: a shop that was not bought has no income to tell.
    boughtShop(player, buildingRefId);
    return { value: shopIncome(player, buildingRefId) };
  },
});
