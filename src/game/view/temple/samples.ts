/*
 * Brings a test player into a certain state by gm commands and requests, then opens the window
 * that shows it.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GodBuyMain } from '@/game/view/godBuy/GodBuyMain';
import { IndustryMain } from '@/game/view/industry/IndustryMain';
import { IndustryPart } from '@/game/view/industry/IndustryPart';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { TempleDialog } from './TempleDialog';
import { TempleMain } from './TempleMain';
import { TempleProxy } from './TempleProxy';

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 120);
    return ViewMgr.it.push(TempleMain);
  },
  async cared(gm) {
    await gm('item', eCURRENCY_INITIAL_TYPE.TempleCoin, 600);
    await TempleProxy.re.sendTempleGreet();
    // Going round gives each spirit nine treats, so none gets far enough ahead to need a rival
    // treated first. At TREAT_COST that is 450 of the 600 coins.
    for (let i = 0; i < 45; i++) await TempleProxy.re.sendTempleTreat(1 + (i % 5));
    return ViewMgr.it.push(TempleMain, 1);
  },
  async inShop(gm) {
    await prosper(gm, 2);
    return ViewMgr.it.push(IndustryMain, [2, IndustryPart.decorate]);
  },
  who: () => ViewMgr.it.push(TempleDialog),
  meals: () => ViewMgr.it.push(GodBuyMain),
};
