import { ADRewardRefMgr } from '@/data/ref/ADRewardRefMgr';
import { AdRefMgr } from '@/data/ref/AdRefMgr';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { spendAd } from './platform';

const ofDay = (day: number) => ({ day, blessings: 0, received: [] as number[], watched: [] as number[] });

const state = { ads: ofDay(0) };

/** What was watched and claimed today. */
function today(player: Player & typeof state) {
  const day = TimerUtils.zeroPoint(player.now);
  if (player.ads.day !== day) player.ads = ofDay(day);
  return player.ads;
}

const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

export const ad = feature(state, {
  AdInfo(player) {
    const { blessings: count, received } = today(player);
    return { count, received };
  },

  AdWatch(player) {
    const ads = today(player);
    if (ads.blessings >= Number(constant('ADCount'))) refuse(ResultCode.soldOut);
    spendAd(player);
    ads.blessings++;
    tally(player, 'blessings');
    return { count: ads.blessings, reward: player.grant(constant('ADReward')) };
  },

  AdGetReward(player, { count }) {
    const { blessings, received } = today(player);
    const tier = AdRefMgr.it.getAdRefs().find(row => row.count === count) ?? refuse(ResultCode.badRequest);
    if (blessings < count) refuse(ResultCode.notCollected);
    if (received.includes(count)) refuse(ResultCode.alreadyTaken);
    received.push(count);
    return { received, reward: player.grant(tier.reward) };
  },

  AdKindInfo: player => ({ watched: today(player).watched }),

  AdKindWatch(player, { refId }) {
    const { watched } = today(player);
    const row = ADRewardRefMgr.it.getADRewardRefById(refId) ?? refuse(ResultCode.badRequest);
    if (watched.includes(refId)) refuse(ResultCode.soldOut);
    spendAd(player);
    watched.push(refId);
    return { watched, reward: player.grant(row.reward) };
  },
});
