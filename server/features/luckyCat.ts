import { boughtShop, type Citizen, paySeconds } from '../city';
import { ofToday } from '../days';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

/** The cat pays a bell with so much of the city's income. */
const BELL_SECONDS = 300;

const state = {
  /** The shops whose bell was picked up. */
  bells: ofToday({ found: [] as number[] }),
};

export const luckyCat = feature(state, {
  LuckyCatInfo: ({ bells }) => bells,

  LuckyCatBell(player, { buildingRefId }) {
    const { found } = player.bells;
    boughtShop(player as unknown as Citizen, buildingRefId);
    if (found.includes(buildingRefId)) refuse(ResultCode.alreadyTaken);
    found.push(buildingRefId);
    return { found, reward: paySeconds(player, BELL_SECONDS) };
  },
});
