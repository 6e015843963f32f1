/*
 * Hands out random pets and the rewards for hatching often. Both hatch and draws from the
 * registered pool add to the petHatches tally, and PetHatchReward measures its goals against that
 * total. Pets are granted as items here; their records are made elsewhere.
 */
import type { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { hatchRates, PET_POOL, petPool } from '@/game/view/pet/hatchRules';
import { draw } from '@/qj/util/chance';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, tally } from '../stats';
import { onPool } from './wishtree';

const state = { hatchery: { rewardRefIds: [] as number[] } };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * A pet's chance is its share of all rates: with rates of 1 and 3, the second comes up three times
 * out of four.
 */
export const drawPet = () => draw(hatchRates(), ({ rate }) => rate).refId;

export function hatch(player: Player, times: number) {
  tally(player, 'petHatches', times);
  return Array.from({ length: times }, drawPet).flatMap(id => player.grant(id, 1));
}

onPool(PET_POOL, {
  fnId: eOpenRefId.petLottery,
  pool: petPool,
  drawn: (player, times) => tally(player, 'petHatches', times),
});

/** How often he has hatched, and what he has had for it. */
export const describeHatches = (player: Player): net.ICmdPetHatches => ({
  count: countOf(player, 'petHatches'),
  rewardRefIds: player.hatchery.rewardRefIds,
});

export const petHatch = feature({ fnId: eOpenRefId.petLottery, looks: [] }, state, {
  PetHatchReward(player, { refId }) {
    const { count, reward } = PetHatchRewardRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);
    const { rewardRefIds } = player.hatchery;
    if (rewardRefIds.includes(refId)) refuse(ResultCode.alreadyTaken);
    // The tally is compared but not used up, so 35 hatches satisfy a goal of 10 and one of 30
    // alike.
    if (countOf(player, 'petHatches') < count) refuse(ResultCode.notCollected);
    // Recorded before the answer is built, so the description sent back already shows this reward
    // as taken.
    rewardRefIds.push(refId);
    return { reward: player.grant(reward), hatches: describeHatches(player) };
  },
});
