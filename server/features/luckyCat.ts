/*
 * Keeps each player's lucky cat: bells picked up in bought shops add up to a level, and a level,
 * reached by bells or by paying, raises the city's income and allows a few touches a day. The
 * day's finds and touches start afresh with ofToday, while the bell count and the purchase stay.
 * The request handlers check everything before they change that state.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { catLevel, catRatio, TOUCHES_A_DAY } from '@/game/view/luckyCat/catRules';
import { boughtShop, onIncomeRatio, paySeconds } from '../city';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';

/** The cat pays a bell with so much of the city's income, and a shake of its paw. */
const BELL_SECONDS = 300;
const TOUCH_SECONDS = 120;
/** How often a shake brings more, for each of its levels besides. */
const LUCK = 0.15;
const LUCK_A_LEVEL = 0.05;
const DIAMONDS = 20;

const state = {
  /** The shops whose bell was picked up. */
  bells: ofToday({ found: [] as number[] }),
  luckyCat: { bells: 0, isBought: false },
  catTouches: ofToday({ touched: 0 }),
};

/**
 * Taken from the state itself, so a field added there is known on Player too.
 */
type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const levelOf = (player: Player) => {
  const { bells, isBought } = player.luckyCat;
  return catLevel(bells, isBought);
};

onIncomeRatio('catRatio', player => () => catRatio(levelOf(player)));

onPaid(net.CmdPayType.buildingCat, {
  check(player) {
    // Level 0 means no cat yet. Once bells have brought it, there is nothing left to buy.
    if (levelOf(player)) refuse(ResultCode.soldOut);
  },
  deliver(player) {
    player.luckyCat.isBought = true;
    player.push(CmdCode.LuckyCatUnlockBc, {});
  },
});

export const luckyCat = feature(FOR_ALL, state, {
  LuckyCatInfo: ({ bells: { found }, luckyCat, catTouches }) => ({ found, ...luckyCat, ...catTouches }),

  LuckyCatBell(player, { buildingRefId }) {
    const { found } = player.bells;
    boughtShop(player, buildingRefId);
    if (found.includes(buildingRefId)) refuse(ResultCode.alreadyTaken);
    found.push(buildingRefId);
    // Unlike found, this count runs on over the days, and the level is worked out from it.
    const bells = ++player.luckyCat.bells;
    return { found, bells, reward: paySeconds(player, BELL_SECONDS) };
  },

  LuckyCatTouch(player) {
    const level = levelOf(player);
    if (!level) refuse(ResultCode.catAway);
    if (player.catTouches.touched >= TOUCHES_A_DAY) refuse(ResultCode.catTired);
    const touched = ++player.catTouches.touched;
    // At level 1 the chance is 0.15 + 0.05 = 0.2, so one touch in five brings diamonds on average.
    const isLucky = Math.random() < LUCK + LUCK_A_LEVEL * level;
    const reward = isLucky
      ? player.grant(eCURRENCY_INITIAL_TYPE.DIAMONDS, DIAMONDS)
      : paySeconds(player, TOUCH_SECONDS);
    return { touched, isLucky, reward };
  },
});
