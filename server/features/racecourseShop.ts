/*
 * Sells at the two counters of the racecourse shop, with a limited number of pieces a day. The
 * player can raise the limit of the high counter for diamonds, and gets a gift for it. Stock is
 * not stored: piecesLeft works it out from what was bought and asked for.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ASKED_GIFT, askCost, COUNTERS, goodsOn, HIGH, LOW, MOST_ASKED } from '@/game/view/racecourse/racecourseRules';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { visit } from './racecourse';

const { DIAMONDS, HORSE_SHOP_MONEY } = eCURRENCY_INITIAL_TYPE;

/** Pieces bought today at each counter, and how often more was asked for. */
const state = { raceShop: ofToday({ low: 0, high: 0, asked: 0 }) };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * What was asked for widens the high counter only: 5 pieces, 2 more asked for and 4 bought leave
 * 3.
 */
const piecesLeft = ({ raceShop: { low, high, asked } }: Player) => ({
  lowShopCount: COUNTERS[LOW]!.pieces - low,
  highShopCount: COUNTERS[HIGH]!.pieces + asked - high,
});

export const racecourseShop = feature(FOR_ALL, state, {
  RacecourseShopInfo: player => ({ ...piecesLeft(player), highShopBuyCount: player.raceShop.asked }),

  RacecourseShopBuy(player, { type }) {
    visit(player);
    const { price } = COUNTERS[type] ?? refuse(ResultCode.badRequest);
    const { lowShopCount, highShopCount } = piecesLeft(player);
    // An unknown type was refused above, so whatever is not LOW is the high counter.
    if ((type === LOW ? lowShopCount : highShopCount) < 1) refuse(ResultCode.raceSoldOut);
    player.pay(HORSE_SHOP_MONEY, price);
    // The number bought before this piece: for the third it is 2, so goodsOn gets 3 and its last
    // entry is handed over.
    const index = type === LOW ? player.raceShop.low++ : player.raceShop.high++;
    return { reward: player.grant(goodsOn(type, player.now, index + 1).at(-1)!), ...piecesLeft(player) };
  },

  RacecourseShopBuyCount(player, { count }) {
    visit(player);
    const { raceShop } = player;
    if (count < 1) refuse(ResultCode.badRequest);
    // Reaching MOST_ASKED exactly is allowed; only going past it is refused.
    if (raceShop.asked + count > MOST_ASKED) refuse(ResultCode.raceAsked);
    // The cost depends on how many were asked for before, so it is worked out ahead of raising the
    // count.
    player.pay(DIAMONDS, askCost(raceShop.asked, count));
    raceShop.asked += count;
    const reward = player.grant(timesCell(ASKED_GIFT, count));
    return { highShopCount: piecesLeft(player).highShopCount, highShopBuyCount: raceShop.asked, reward };
  },
});
