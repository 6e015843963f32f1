/*
 * Sells each gift once for a deposit, with one reward at once, daily rewards over time and a
 * return reward later. A purchase is one record under its refId: its presence bars a second
 * purchase, its buyTime decides what is due, and its flag and list of days bar second claims.
 */
import type { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ZeroBuyRefMgr } from '@/data/ref/ZeroBuyRefMgr';
import { dueDays, isReturnDue } from '@/game/view/zeroBuy/zeroBuyRules';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

/**
 * Makes the list of days required, so the handlers can use it without a check.
 */
type Bought = net.ICmdZeroBuyInfo & { dailyRewardDays: number[] };

const state = { zeroBuys: {} as Record<number, Bought> };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const giftOf = (refId: number) => ZeroBuyRefMgr.it.getZeroBuyRefById(refId) ?? refuse(ResultCode.badRequest);
const boughtOf = ({ zeroBuys }: Player, refId: number) => zeroBuys[refId] ?? refuse(ResultCode.notCollected);

export const zeroBuy = feature({ fnId: eOpenRefId.zeroBuy, looks: ['ZeroBuyInfo'] }, state, {
  ZeroBuyInfo: ({ zeroBuys }) => ({ info: Object.values(zeroBuys) }),

  ZeroBuy(player, { refId }) {
    const { limit, vipLevel, cost, reward } = giftOf(refId);
    if (player.zeroBuys[refId]) refuse(ResultCode.soldOut);
    if (player.level < limit || player.vipLevel < vipLevel) refuse(ResultCode.notCollected);
    // Comes before the record is stored, so a deposit that throws leaves no purchase behind. The
    // cost is held as a deposit and does not count as diamonds spent.
    player.deposit(cost);
    const info = { refId, buyTime: player.now, receivedReturnReward: false, dailyRewardDays: [] };
    player.zeroBuys[refId] = info;
    return { reward: player.grant(reward), info };
  },

  ZeroBuyReturnReward(player, { refId }) {
    const gift = giftOf(refId);
    const info = boughtOf(player, refId);
    if (info.receivedReturnReward) refuse(ResultCode.alreadyTaken);
    if (!isReturnDue(gift, info, player.now)) refuse(ResultCode.notCollected);
    info.receivedReturnReward = true;
    return { reward: player.grant(gift.returnReward), info };
  },

  ZeroBuyDailyReward(player, { refId, day }) {
    const gift = giftOf(refId);
    const info = boughtOf(player, refId);
    if (info.dailyRewardDays.includes(day)) refuse(ResultCode.alreadyTaken);
    // Holds the days due up to now, so a missed day can still be claimed, while a day ahead or a
    // number such as -1 is refused.
    if (!dueDays(gift, info, player.now).includes(day)) refuse(ResultCode.notCollected);
    info.dailyRewardDays.push(day);
    return { reward: player.grant(gift.dailyReward), info };
  },
});
