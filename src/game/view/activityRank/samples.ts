/*
 * Puts the game into states in which the pages of the contest have something to show, then opens
 * them. rank sets the whole scene: access, activity, day, clock, items and some teaching to score
 * with. The other samples start no activity themselves, so they need one that is already going;
 * they add at most a payment, a draw or purchases before they open their page or dialog.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ActivityRankMain } from './ActivityRankMain';
import { ActivityRankProxy } from './ActivityRankProxy';
import { DialogMy } from './DialogMy';
import { DialogRank } from './DialogRank';

const { DIAMONDS, DOLLAR, EXPERIENCE, MEAL_TICKET } = eCURRENCY_INITIAL_TYPE;
const { ActivityRankDiscount } = net.CmdActivityRankPage;
const TAUGHT = [300015, 300005];
const PEN = 200069;
/** The afternoon of the fourth day: who teaches most? */
const DAYS = 3;
const MINUTES = 15 * 60;

async function teach(gm: Gm, times: number) {
  for (const item of [DOLLAR, EXPERIENCE]) await gm('item', item, 100_000_000);
  // One pen for each use below: 17 times for two ids makes 34.
  await gm('item', PEN, times * TAUGHT.length);
  for (const id of TAUGHT) {
    await TalentProxy.re.sendTalentLevelUp(id, 60);
    await ItemProxy.re.sendItemUse(PEN, times, `${id}`);
  }
}

const page = (tabIndex: number) => ViewMgr.it.push(ActivityRankMain, { tabIndex });

export const samples: Samples = {
  async rank(gm) {
    await gm('reach', ActivityRankMain.fnId);
    await gm('activity', 'contest');
    await gm('days', DAYS);
    await gm('clock', MINUTES);
    await gm('item', DIAMONDS, 3650);
    await teach(gm, 17);
    await gm('item', MEAL_TICKET, 20);
    // The activity info is fetched before the race, because the next line reads the id of the race
    // from the proxy.
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    await RaceProxy.re.send(ActivityRankProxy.re.race!.info.activityId);
    await page(0);
  },
  async turn() {
    await ActivityRankProxy.re.sendTurn(net.WishTreeCostType.TenSummon);
    await page(1);
  },
  gift: () => page(2),
  sale: () => page(3),
  async recharge(gm) {
    await gm('pay', 2);
    await page(4);
  },
  async discount() {
    // Two purchases of one piece each, so that the page opens with a price that has already fallen
    // twice.
    for (let i = 0; i < 2; i++) await ActivityRankProxy.re.sendBuy(ActivityRankDiscount, 1, 1);
    await page(6);
  },
  consume: () => page(5),
  log: () => ViewMgr.it.push(DialogMy),
  places: () => ViewMgr.it.push(DialogRank),
};
