import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FREE_EVERY_MS, hatchCost, hatchRates, IN_THE_SHELL, PET_POOL, timesOf } from '@/game/view/pet/hatchRules';
import { draw } from '@/qj/util/chance';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { openFunctions } from './funcOpen';
import { hatched } from './pet';
import { onPool } from './wishTree';

const state = { hatchery: { freeTime: 0 } };
type Visitor = Player & typeof state;

export const drawPet = () => draw(hatchRates(), ({ rate }) => rate).refId;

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
    const pets = Array.from({ length: times }, drawPet);
    return [...hatched(player, pets), ...player.grant(timesCell(IN_THE_SHELL, times))];
  },
});

const ticketId = () => hatchCost(net.WishTreeCostType.OnceSummon, 0).ticket.id;

export const petHatch = feature(state, {});
