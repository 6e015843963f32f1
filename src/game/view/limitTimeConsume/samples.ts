/*
 * Workbench scenes for the race view and its shop dialog. A scene brings the game into the wanted
 * state with gm commands and proxy requests, then pushes the view. The shop and exchange scenes
 * share one opener and differ there in the tab alone.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { idOfWay } from '@/game/view/dynamicActivity/openActivity';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { LimitTimeConsumeProxy } from './LimitTimeConsumeProxy';
import { LimitTimeConsumeRankView } from './LimitTimeConsumeRankView';
import { LimitTimeConsumeShopDialog } from './LimitTimeConsumeShopDialog';

const WAY = 84;
const LIPSTICK = 208022;
const [SHOP, EXCHANGE] = [1, 2];

async function open(gm: Gm, tab: number) {
  await LimitTimeConsumeProxy.re.sendInfo(1);
  await gm('clock', 60 * 10);
  await ViewMgr.it.push(LimitTimeConsumeRankView, idOfWay(WAY));
  // The mediator is fetched by name after the push has been awaited, because the assertion needs a
  // view that is there.
  ViewMgr.it.getMediator<LimitTimeConsumeRankView>(LimitTimeConsumeRankView.NAME)!.ui.tab.selectedIndex = tab;
}

export const samples: Samples = {
  async shop(gm) {
    await gm('reach', eOpenRefId.limitTimeConsume1);
    await gm('activity', 'consume-city-1');
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 5000);
    await LimitTimeConsumeProxy.re.sendInfo(1);
    await LimitTimeConsumeProxy.re.sendBuy(1, LIPSTICK, 5);
    await open(gm, SHOP);
  },
  exchange: gm => open(gm, EXCHANGE),
  async presents(gm) {
    await gm('pay', 1);
    await ViewMgr.it.push(LimitTimeConsumeShopDialog, idOfWay(WAY)!);
  },
};
