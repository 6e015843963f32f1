/*
 * Brings a player to chosen states of the zodiac and opens its screen for the workbench.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ZodiacMainMediator } from './ZodiacMainMediator';
import { ZodiacProxy } from './ZodiacProxy';
import { STARS, STARS_TO_WAKE } from './zodiacRules';

const open = () => ViewMgr.it.push(ZodiacMainMediator);

async function light(refId: number, stars: number, levels: number) {
  // Earlier stars get more steps: levels 5 with 4 stars gives 4, 3, 2 and 1. Each step is awaited,
  // since a star needs the one before it lit.
  for (let star = 1; star <= stars; star++)
    for (let i = 0; i < Math.max(levels - star, 1); i++) await ZodiacProxy.re.sendZodiacPointLevelUp(refId, star);
}

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 112);
    await gm('item', eCURRENCY_INITIAL_TYPE.FLARESTAR, 5000);
    return open();
  },
  async fourth() {
    // Six stars on guard 3 are enough to wake guard 4.
    for (const refId of [1, 2, 3]) await light(refId, refId === 3 ? STARS_TO_WAKE : STARS, 10);
    await light(4, 4, 5);
    return open();
  },
};
