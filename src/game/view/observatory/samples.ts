/*
 * Offers named samples of the observatory's views for the workbench. The edition samples prepare a
 * player with gm commands, run some stages and open the main view. The others push a single view,
 * some of them after asking the server for what it shows. Those that call idOf() need an
 * observatory activity to be there already, which an edition sample provides.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { AstrologyLog } from './AstrologyLog';
import { AstrologyMain } from './AstrologyMain';
import { AstrologyResult } from './AstrologyResult';
import { ObservatoryAutoReward } from './ObservatoryAutoReward';
import { ObservatoryBuilding } from './ObservatoryBuilding';
import { ObservatoryFeast } from './ObservatoryFeast';
import { ObservatoryGift } from './ObservatoryGift';
import { ObservatoryLevelDetails } from './ObservatoryLevelDetails';
import { ObservatoryMain } from './ObservatoryMain';
import { ObservatoryProxy } from './ObservatoryProxy';
import { ObservatorySeek } from './ObservatorySeek';
import { ObservatoryShop } from './ObservatoryShop';
import { ObservatoryWelfare } from './ObservatoryWelfare';

/**
 * Looked up on each call and not once at load, because the activity may come only later or be
 * replaced by another edition's. Without one, reading its id fails.
 */
const idOf = () => DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.observatory)!.activityId;

async function edition(gm: Gm, number: number, passed: number) {
  // The order counts: the activity must be there before idOf() can find it, and the tickets before
  // the runs that have to be paid for.
  await gm('level', 120);
  await gm('activity', `observatory-${number}`);
  await gm('item', eCURRENCY_INITIAL_TYPE.ObservatoryTicket, 30);
  // Each run is awaited before the next: with passed at 4, stages 1, 2, 3 and 4 are sent in turn,
  // all in the same look.
  for (let i = 1; i <= passed; i++) await ObservatoryProxy.re.sendStage(idOf(), i, DressProxy.re.shownLook);
  return ViewMgr.it.push(ObservatoryMain);
}

export const samples: Samples = {
  main: gm => edition(gm, 1, 4),
  stage: () => ViewMgr.it.push(ObservatoryLevelDetails, { activityId: idOf(), refId: 2 }),
  async runs() {
    // An empty look with a count, here 6, is the form that climbAgain() sends too.
    const { run } = await ObservatoryProxy.re.sendStage(idOf(), 1, [], 6);
    return ViewMgr.it.push(ObservatoryAutoReward, { activityId: idOf(), refId: 1, run });
  },
  astrology: () => ViewMgr.it.push(AstrologyMain, idOf()),
  async result() {
    // Each opening sends a new divination, and the view shows its reply.
    return ViewMgr.it.push(AstrologyResult, await ObservatoryProxy.re.sendDivine(idOf()));
  },
  log: () => ViewMgr.it.push(AstrologyLog, idOf()),
  tasks: () => ViewMgr.it.push(ObservatoryWelfare, { activityId: idOf(), tab: 0 }),
  'sign-in': () => ViewMgr.it.push(ObservatoryWelfare, { activityId: idOf(), tab: 1 }),
  suit: () => ViewMgr.it.push(ObservatorySeek, idOf()),
  shop: () => ViewMgr.it.push(ObservatoryShop),
  gifts: () => ViewMgr.it.push(ObservatoryGift),
  feasts: () => ViewMgr.it.push(ObservatoryBuilding, idOf()),
  async feast() {
    // The list must be fetched before a feast can be taken from it, and this sample needs at least
    // one to be there.
    await ObservatoryProxy.re.sendFeastList(idOf());
    const [first] = ObservatoryProxy.re.getFeasts(idOf());
    return ViewMgr.it.push(ObservatoryFeast, { activityId: idOf(), feastId: first!.feastId });
  },
  'second-edition': gm => edition(gm, 2, 2),
  'third-edition': gm => edition(gm, 3, 7),
};
