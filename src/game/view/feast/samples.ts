/*
 * Opens the pages and windows of the feast in chosen situations for the workbench. Some samples
 * first bring the situation about with gm commands or real requests, others just push a window
 * with made-up callbacks. Those that read FeastProxy.re.info without a check need the feast to be
 * loaded already.
 */
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { EventBattle } from './EventBattle';
import { EventHelp } from './EventHelp';
import { EventSelect } from './EventSelect';
import { FeastAniDialog } from './FeastAniDialog';
import { FeastEnterDialog } from './FeastEnterDialog';
import { FeastHelpRewardDialog } from './FeastHelpRewardDialog';
import { FeastMain } from './FeastMain';
import { FeastProxy } from './FeastProxy';
import { FeastRank } from './FeastRank';
import { FeastReward } from './FeastReward';
import { FeastShop } from './FeastShop';
import { FeastWinBoss } from './FeastWinBoss';
import { FeastWinPlunder } from './FeastWinPlunder';
import { eventsOf, placesOf } from './feastRules';
import { InfoDialog } from './InfoDialog';
import { PlunderDialog } from './PlunderDialog';
import { RevengeDialog } from './RevengeDialog';
import { ScoreRewardDialog } from './ScoreRewardDialog';

/**
 * The window has to be open before its mediator can be found and its tab set, hence the await.
 */
const page = async (index: number) => {
  await ViewMgr.it.push(FeastMain);
  ViewMgr.it.getMediator<FeastMain>(FeastMain.NAME)!.ui.tab.selectedIndex = index;
};

const events = () => eventsOf(FeastProxy.re.info!, TimerUtils.serverTime);

/**
 * Takes the first place on offer. The count of searches is read anew each time, so calls have to
 * be awaited one after another.
 */
async function search() {
  const { info } = FeastProxy.re;
  const [place] = placesOf(info!, TimerUtils.serverTime, FeastProxy.re.getState().day.searches);
  return FeastProxy.re.sendFeastSearch(place!.refId);
}

export const samples: Samples = {
  async trouble(gm) {
    await gm('level', 110);
    await gm('activity', 'feast');
    await gm('clock', 260);
    // Five people, as many as CREW.
    await FeastProxy.re.sendFeastFight(TalentProxy.re.talentInfoVOs.slice(0, 5).map(({ talentRefId }) => talentRefId));
    return page(1);
  },
  tables: () => page(0),
  search: () => page(2),
  enter: () => ViewMgr.it.push(FeastEnterDialog, () => {}),
  select: () => ViewMgr.it.push(EventSelect, { events: events(), choose: () => {} }),
  help: () => ViewMgr.it.push(EventHelp, events()[2]!),
  async news() {
    await FeastProxy.re.sendFeastChoose(events()[0]!.refId, 2);
    return ViewMgr.it.push(InfoDialog);
  },
  // Shows a find without sending a search; the place is the first one offered at a count of 0.
  async look() {
    const [place] = placesOf(FeastProxy.re.info!, TimerUtils.serverTime, 0);
    return ViewMgr.it.push(FeastAniDialog, { place: place!, isFound: true, done: () => {} });
  },
  contest: () =>
    ViewMgr.it.push(EventBattle, {
      row: events()[2]!,
      // Does nothing, so the contest can be played without using up a table.
      send: async () => {},
    }),
  // With MEETS at 3, the third search ends at somebody's table if the count starts from a multiple
  // of three. Otherwise met may be lacking in the last reply.
  async met() {
    await search();
    await search();
    return ViewMgr.it.push(PlunderDialog, (await search()).met!);
  },
  async plundered() {
    return ViewMgr.it.push(FeastWinPlunder, await FeastProxy.re.sendFeastPlunder());
  },
  // The same three searches, but the meeting is left unanswered and the search page opened.
  async waits() {
    await search();
    await search();
    await search();
    return page(2);
  },
  revenge: () => ViewMgr.it.push(RevengeDialog),
  rank: () => ViewMgr.it.push(FeastRank),
  helpers: () => ViewMgr.it.push(FeastRank, { tabIndex: 1 }),
  places: () => ViewMgr.it.push(FeastRank, { tabIndex: 2 }),
  deeds: () => ViewMgr.it.push(FeastHelpRewardDialog),
  points: () => ViewMgr.it.push(ScoreRewardDialog),
  shop: () => ViewMgr.it.push(FeastShop),
  async won(gm) {
    await gm('clock', 720);
    // Fetches the state again after the clock has moved, before the window opens.
    await FeastProxy.re.sendFeastInfo();
    return ViewMgr.it.push(FeastWinBoss);
  },
  async over(gm) {
    await gm('days', 6);
    return ViewMgr.it.push(FeastMain);
  },
  gifts: () => ViewMgr.it.push(FeastReward),
};
