/*
 * Turns watched ads into rewards in two ways: blessings, which are counted up to a daily limit and
 * open tiers, and single ads that pay once a day each. Both live in one record that lasts for the
 * day, so they start anew together. Each watch checks its limit first, then spends an ad, then
 * notes it and grants the reward.
 */
import { eOpenRefId } from '@/data/constants';
import { ADRewardRefMgr } from '@/data/ref/ADRewardRefMgr';
import { AdRefMgr } from '@/data/ref/AdRefMgr';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { ofToday } from '../days';
import { type Door, FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { spendAd } from './platform';

const state = {
  /** What was watched and claimed. */
  ads: ofToday({ blessings: 0, received: [] as number[], watched: [] as number[] }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

/**
 * Only the two blessing requests need the function; the ads by kind are open without it.
 */
const door: Door = { ...FOR_ALL, others: { AdGetReward: eOpenRefId.ADGodBless, AdWatch: eOpenRefId.ADGodBless } };

export const ad = feature(door, state, {
  AdInfo(player) {
    const { blessings: count, received } = player.ads;
    return { count, received };
  },

  AdWatch(player) {
    const { ads } = player;
    // Compared before counting: with a limit of 5, the fifth watch passes at 4 and the sixth is
    // refused.
    if (ads.blessings >= Number(constant('ADCount'))) refuse(ResultCode.soldOut);
    spendAd(player);
    ads.blessings++;
    tally(player, 'blessings');
    return { count: ads.blessings, reward: player.grant(constant('ADReward')) };
  },

  AdGetReward(player, { count }) {
    const { blessings, received } = player.ads;
    // The count names the tier and is also the number of blessings it takes. Claiming uses none of
    // them up, so at 4 blessings tiers 2 and 4 could both be taken, each once.
    const tier = AdRefMgr.it.getAdRefs().find(row => row.count === count) ?? refuse(ResultCode.badRequest);
    if (blessings < count) refuse(ResultCode.notCollected);
    if (received.includes(count)) refuse(ResultCode.alreadyTaken);
    received.push(count);
    return { received, reward: player.grant(tier.reward) };
  },

  AdKindInfo: player => ({ watched: player.ads.watched }),

  AdKindWatch(player, { refId }) {
    const { watched } = player.ads;
    const row = ADRewardRefMgr.it.getADRewardRefById(refId) ?? refuse(ResultCode.badRequest);
    // Must come before the ad is spent, so that a repeated request costs nothing.
    if (watched.includes(refId)) refuse(ResultCode.soldOut);
    spendAd(player);
    watched.push(refId);
    return { watched, reward: player.grant(row.reward) };
  },
});
