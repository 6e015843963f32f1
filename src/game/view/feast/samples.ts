import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { EventBattle } from './EventBattle';
import { FeastEnterDialog } from './FeastEnterDialog';
import { FeastMain } from './FeastMain';
import { FeastProxy } from './FeastProxy';
import { FeastRank } from './FeastRank';
import { FeastShop } from './FeastShop';
import { FeastWinBoss } from './FeastWinBoss';
import { FeastWinPlunder } from './FeastWinPlunder';
import { eventsOf, placesOf } from './feastRules';
import { PlunderDialog } from './PlunderDialog';
import { RevengeDialog } from './RevengeDialog';
import { ScoreRewardDialog } from './ScoreRewardDialog';

const page = async (index: number) => {
  await ViewMgr.it.push(FeastMain);
  ViewMgr.it.getMediator<FeastMain>(FeastMain.NAME)!.ui.tab.selectedIndex = index;
};

async function search() {
  const { info } = FeastProxy.re;
  const [place] = placesOf(info!, TimerUtils.serverTime, FeastProxy.re.getState().day.searches);
  return FeastProxy.re.sendFeastSearch(place!.refId);
}

export const samples: Samples = {
  async trouble(gm) {
    await gm('level', 110);
    await gm('activity', 'feast');
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    await gm('clock', 260);
    await FeastProxy.re.sendFeastFight(TalentProxy.re.talentInfoVOs.slice(0, 5).map(({ talentRefId }) => talentRefId));
    return page(1);
  },
  tables: () => page(0),
  search: () => page(2),
  enter: () => ViewMgr.it.push(FeastEnterDialog, () => {}),
  contest: () =>
    ViewMgr.it.push(EventBattle, {
      row: eventsOf(FeastProxy.re.info!, TimerUtils.serverTime)[2]!,
      send: async () => {},
    }),
  async met() {
    await search();
    await search();
    return ViewMgr.it.push(PlunderDialog, (await search()).met!);
  },
  async plundered() {
    return ViewMgr.it.push(FeastWinPlunder, await FeastProxy.re.sendFeastPlunder());
  },
  async waits() {
    await search();
    await search();
    await search();
    return page(2);
  },
  revenge: () => ViewMgr.it.push(RevengeDialog),
  rank: () => ViewMgr.it.push(FeastRank),
  points: () => ViewMgr.it.push(ScoreRewardDialog),
  shop: () => ViewMgr.it.push(FeastShop),
  async won(gm) {
    await gm('clock', 720);
    await FeastProxy.re.sendFeastInfo();
    return ViewMgr.it.push(FeastWinBoss);
  },
  async over(gm) {
    await gm('days', 6);
    return ViewMgr.it.push(FeastMain);
  },
};
