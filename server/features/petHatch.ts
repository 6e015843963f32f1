import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { FREE_EVERY_MS, hatchCost, hatchRates, IN_THE_SHELL, PET_POOL, timesOf } from '@/game/view/pet/hatchRules';
import { draw } from '@/qj/util/chance';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, tally } from '../stats';
import { openFunctions } from './funcOpen';
import { onPool } from './wishTree';

const state = { hatchery: { freeTime: 0, rewardRefIds: [] as number[] } };
type Visitor = Player & typeof state;

export const drawPet = () => draw(hatchRates(), ({ rate }) => rate).refId;

export function hatch(player: Player, times: number) {
  tally(player, 'petHatches', times);
  return Array.from({ length: times }, drawPet).flatMap(id => player.grant(id, 1));
}

onPool(PET_POOL, {
  freeTime: player => (player as Visitor).hatchery.freeTime,

  draw(player, costType) {
    const { hatchery } = player as Visitor;
    if (!openFunctions(player).includes(eOpenRefId.petLottery)) refuse(ResultCode.notOpen);
    if (costType === net.WishTreeCostType.FreeSummon) {
      if (player.now <= hatchery.freeTime) refuse(ResultCode.eggCold);
      hatchery.freeTime = player.now + FREE_EVERY_MS;
    } else {
      const { ticket, item } = hatchCost(costType, player.count(ticketId()));
      player.pay(ticket.id, ticket.count);
      player.pay(item.id, item.count);
    }
    const times = timesOf(costType);
    return [...hatch(player, times), ...player.grant(timesCell(IN_THE_SHELL, times))];
  },
});

const ticketId = () => hatchCost(net.WishTreeCostType.OnceSummon, 0).ticket.id;

/** How often he has hatched, and what he has had for it. */
export const describeHatches = (player: Player): net.ICmdPetHatches => ({
  count: countOf(player, 'petHatches'),
  rewardRefIds: (player as Visitor).hatchery.rewardRefIds,
});

export const petHatch = feature(state, {
  PetHatchReward(player, { refId }) {
    const { count, reward } = PetHatchRewardRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);
    const { rewardRefIds } = player.hatchery;
    if (rewardRefIds.includes(refId)) refuse(ResultCode.alreadyTaken);
    if (countOf(player, 'petHatches') < count) refuse(ResultCode.notCollected);
    rewardRefIds.push(refId);
    return { reward: player.grant(reward), hatches: describeHatches(player) };
  },
});
