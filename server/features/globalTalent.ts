/*
 * Runs the far cities and the friends who live there. Reaching a level opens cities, and each city
 * brings in its people with their first visits. Visits and walks cost a postcard and give the city
 * experience; a visit also brings intimacy, and a city that rises brings some to everybody living
 * in it. Friend levels are not stored but derived from intimacy, and decide which level rewards
 * can be taken. Apart from this, the gift express hands out rewards at set times of the day.
 */
import { CmdCode, type net } from '@gen/net';
import { eActivityCopyPrice, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ActivityCopyPriceRefMgr } from '@/data/ref/ActivityCopyPriceRefMgr';
import {
  GlobalTalentCityRefMgr,
  GlobalTalentGiftRefMgr,
  GlobalTalentLevelRefMgr,
  GlobalTalentRefMgr,
} from '@/data/ref/GlobalTalentRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import {
  CITY_INTIMACY,
  cityExp,
  friendLevel,
  VISIT_EXP,
  VISIT_INTIMACY,
  visitsOf,
  WALK_EXP,
} from '@/game/view/globalTalent/globalTalentRules';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday, onDay } from '../days';
import { type Door, feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onStat, tally } from '../stats';
import { hasFunction } from './funcOpen';

const { POSTCARD, DIAMONDS } = eCURRENCY_INITIAL_TYPE;
/** What people give who cannot become partners, and what a walk and a new level of a city bring. */
const SOUVENIR = '1_200011_1';
const CITY_DIAMONDS = 30;

/**
 * A friend has an entry here only once his city is open, as open enters both together. Code that
 * reads an entry with '!' relies on that.
 */
const state = {
  /** By city, as soon as it is open. */
  farCities: recordOf({ level: 1, exp: 0 }),
  farFriends: recordOf({ intimacy: 0, visits: 0, bought: 0, rewardLevels: [] as number[], focus: false }),
  giftExpress: ofToday({ signForRefIds: [] as number[] }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const levelOf = (player: Player, refId: number) => friendLevel(refId, player.farFriends[refId]!.intimacy);

function describeLevel(player: Player, refId: number): net.ICmdGlobalTalentLevelVO {
  return { refId, level: levelOf(player, refId), intimacy: player.farFriends[refId]!.intimacy };
}

function describe(player: Player, refId: number): net.ICmdGlobalTalentVO {
  const { visits, bought, rewardLevels, focus } = player.farFriends[refId]!;
  const giftVO = { giftCount: visits, buyGiftCount: bought };
  return { refId, levelVO: describeLevel(player, refId), giftVO, rewardLevels, focus };
}

/**
 * This is a copy, so an answer already built does not change when the city grows later.
 */
const cityOf = (player: Player, refId: number) => ({ refId, ...player.farCities[refId]! });
/**
 * Requests reach a friend through this, so an id the player has not met is refused before anything
 * is paid or changed.
 */
const friendOf = ({ farFriends }: Player, refId: number) => farFriends[refId] ?? refuse(ResultCode.badRequest);

/** Opens the cities that the player's level allows. */
function open(player: Player) {
  if (!hasFunction(player, eOpenRefId.globalTalent)) return;
  // Cities already entered are left out, so repeated calls neither reset their progress nor
  // announce them twice.
  const cities = GlobalTalentCityRefMgr.it
    .getRefs()
    .filter(({ refId, playerLevel }) => !player.farCities[refId] && player.level >= playerLevel);
  if (!cities.length) return;
  // Each city gets an object of its own, since growCity changes it in place.
  for (const { refId } of cities) player.farCities[refId] = { level: 1, exp: 0 };
  const people = cities.flatMap(({ refId }) => GlobalTalentRefMgr.it.getGlobalTalentRefByCity(refId));
  for (const { talentRefId: id } of people)
    player.farFriends[id] = { intimacy: 0, visits: visitsOf(id, 1), bought: 0, rewardLevels: [], focus: false };
  player.push(CmdCode.GlobalTalentCityUnlockBc, { cities: cities.map(({ refId }) => cityOf(player, refId)) });
  player.push(CmdCode.GlobalTalentUnlockBc, {
    talents: people.map(({ talentRefId }) => describe(player, talentRefId)),
  });
}

/** A city that rises tells the player by itself. */
function growCity(player: Player, refId: number, exp: number) {
  // The city must be open already, and its people entered, as neither is checked here.
  const city = player.farCities[refId]!;
  const needed = cityExp(city.level);
  // No needed experience means that the city can rise no further; what it gains is then dropped.
  if (!needed) return;
  city.exp += exp;
  if (city.exp < needed) return;
  // The surplus is carried over: with 100 needed, 95 and a gain of 10 make a new level with 5 on
  // it. One call raises a city by one level at most.
  city.exp -= needed;
  city.level++;
  const people = GlobalTalentRefMgr.it.getGlobalTalentRefByCity(refId).map(({ talentRefId }) => talentRefId);
  // This must come before the push, which describes the friends with their new intimacy and level.
  for (const id of people) player.farFriends[id]!.intimacy += CITY_INTIMACY;
  player.push(CmdCode.GlobalTalentCityLevelUpBc, {
    city: cityOf(player, refId),
    intimacyReward: CITY_INTIMACY,
    talentLevels: people.map(id => describeLevel(player, id)),
    levelReward: player.grant(DIAMONDS, CITY_DIAMONDS),
  });
}

// Cities open as soon as the level rises, without waiting for the client to ask for a list.
onStat((player, stat) => stat === 'playerLevel' && open(player));

/** Everybody has time again. */
onDay('globalTalent', player => {
  for (const [id, friend] of Object.entries(player.farFriends)) {
    // Visits left over are not lost: with an allowance of 5, a friend with 2 left gets 5, one with
    // 7 keeps 7.
    friend.visits = Math.max(friend.visits, visitsOf(Number(id), levelOf(player, Number(id))));
    // Both the purchase limit and the price go by this number, so they start over too.
    friend.bought = 0;
  }
});

/**
 * The gift express is a function with its own opening, so signing for a gift goes by that one
 * instead of globalTalent.
 */
const door: Door = {
  fnId: eOpenRefId.globalTalent,
  looks: ['GlobalTalentList', 'GlobalTalentCityList', 'GlobalTalentSignForInfo'],
  others: { GlobalTalentSignFor: eOpenRefId.giftExpress },
};

export const globalTalent = feature(door, state, {
  GlobalTalentList(player) {
    // The function can also open without a new level, for example by GM command; cities missed
    // that way are opened here.
    open(player);
    return { talents: Object.keys(player.farFriends).map(id => describe(player, Number(id))) };
  },

  GlobalTalentCityList(player) {
    open(player);
    return { cities: Object.keys(player.farCities).map(id => cityOf(player, Number(id))) };
  },

  GlobalTalentGift(player, { refId }) {
    const friend = friendOf(player, refId);
    // Checked before paying, so a friend without visits costs no postcard.
    if (friend.visits < 1) refuse(ResultCode.noVisitsLeft);
    player.pay(POSTCARD, 1);
    friend.visits--;
    tally(player, 'farVisits');
    friend.intimacy += VISIT_INTIMACY;
    // Only someone with a row among the talents has fragments to give; the others give the
    // souvenir.
    const reward = TalentRefMgr.it.getTalentRefById(refId)
      ? player.grant(fragmentOf(refId), 1)
      : player.grant(SOUVENIR);
    const { cityRefId } = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)!;
    // The city grows before the answer is built, so that intimacy from a new city level is already
    // in it.
    growCity(player, cityRefId, VISIT_EXP);
    return { refId, talents: [describe(player, refId)], reward, city: cityOf(player, cityRefId) };
  },

  GlobalTalentOpera(player, { refId }) {
    // growCity takes the city for granted, so one that is not open has to be refused here.
    if (!player.farCities[refId]) refuse(ResultCode.badRequest);
    player.pay(POSTCARD, 1);
    growCity(player, refId, WALK_EXP);
    return { city: cityOf(player, refId), reward: player.grant(SOUVENIR) };
  },

  GlobalTalentFocus(player, { refId, focus }) {
    friendOf(player, refId).focus = focus;
    return { refId, focus };
  },

  GlobalTalentBuyGiftStrength(player, { refId }) {
    const friend = friendOf(player, refId);
    const { globalTalentBuyLimit } = VipLevelRefMgr.it.getVipLevelRefById(player.vipLevel)!;
    if (friend.bought >= globalTalentBuyLimit) refuse(ResultCode.soldOut);
    // The price goes by the purchases made so far today: the first asks with 0, the second with 1.
    const price = ActivityCopyPriceRefMgr.it.getNextPrice(eActivityCopyPrice.globalTalentStrength, friend.bought)!;
    player.pay(price.cost);
    friend.bought++;
    // A bought visit joins the ordinary ones, so it can outlast the day if it is not used.
    friend.visits++;
    return { refId, giftVO: describe(player, refId).giftVO };
  },

  GlobalTalentLevelReward(player, { refId, level }) {
    const { rewardLevels } = friendOf(player, refId);
    const row = GlobalTalentLevelRefMgr.it.getGlobalTalentLevelRefById(level, refId);
    // Friends begin at level 1, so rewards start with level 2, even if the table has a row for 1.
    if (!row || level < 2) refuse(ResultCode.badRequest);
    if (levelOf(player, refId) < level) refuse(ResultCode.notCollected);
    if (rewardLevels.includes(level)) refuse(ResultCode.alreadyTaken);
    // rewardLevels is the player's own array, not a copy, so this push is what bars a second
    // claim.
    rewardLevels.push(level);
    return { refId, level, reward: player.grant(row.reward) };
  },

  GlobalTalentSignForInfo: ({ giftExpress }) => giftExpress,

  GlobalTalentSignFor(player, { signForRefId }) {
    const { signForRefIds } = player.giftExpress;
    const row = GlobalTalentGiftRefMgr.it.getGiftRefById(signForRefId) ?? refuse(ResultCode.badRequest);
    // The time is 'start_end' in seconds since the day's zero point, both ends included:
    // '43200_50400' lets 45000 through and refuses 50401.
    const [start, end] = row.rewardTime.split('_').map(Number) as [number, number];
    const second = (player.now - TimerUtils.zeroPoint(player.now)) / 1000;
    if (second < start || second > end) refuse(ResultCode.notCollected);
    if (signForRefIds.includes(signForRefId)) refuse(ResultCode.alreadyTaken);
    signForRefIds.push(signForRefId);
    return { signForRefId, reward: player.grant(row.reward) };
  },
});
