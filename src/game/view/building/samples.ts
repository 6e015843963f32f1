/*
 * Lists scenes of the city and its shop windows that the workbench can open by name. Most pass
 * through open, which first makes the player prosperous and then pushes the window with fixed
 * arguments. Street scenes also wait for their page before they scroll.
 */
import { prosper } from '@/game/view/industry/samples';
import { CityPage } from '@/game/view/mainCity/CityPage';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ActivityDialog } from './ActivityDialog';
import { BuildingBuildlDialog } from './BuildingBuildlDialog';
import { BuildingBuySucDialog } from './BuildingBuySucDialog';
import { BuildingExtensionDialog } from './BuildingExtensionDialog';
import { BuildingExtensionSucDialog } from './BuildingExtensionSucDialog';
import { BuildingMakeMoneyDialog } from './BuildingMakeMoneyDialog';
import { BuildingPopupView } from './BuildingPopupView';
import { BuildingProfitDetailsDialog } from './BuildingProfitDetailsDialog';
import { BuildingProxy } from './BuildingProxy';
import { BuildingRecommendTalentDialog } from './BuildingRecommendTalentDialog';
import { CelebrationView } from './CelebrationView';
import type { MainShopView } from './MainShopView';
import { OfflineRewardView } from './OfflineRewardView';
import { TalentAppointmentDialog } from './TalentAppointmentDialog';
import { TalentAppointmentDispatchDialog } from './TalentAppointmentDispatchDialog';
import { TalentDescDialog } from './TalentDescDialog';

/**
 * Wraps a push into a sample. prosper is awaited first, so the window finds the shops and means it
 * draws from already in place.
 */
const open = (push: () => unknown) => async (gm: Gm) => {
  await prosper(gm);
  await push();
};

const street = (scrollPosition: number) => async () => {
  await ViewMgr.it.push(MainCityView, { tabIndex: CityPage.street });
  const city = ViewMgr.it.getMediator<MainCityView>(MainCityView.NAME)!;
  const page = city.getSubMediator<MainShopView>(CityPage.street)!;
  // The push of the city can finish before its street page is open, so this looks again every 50
  // ms; there is no time limit, and a page that never opens keeps the sample waiting.
  while (!page.isOpen) await new Promise(resolve => setTimeout(resolve, 50));
  // Comes last, because the panel belongs to the page's ui, which is touched only once the page is
  // open.
  page.ui.panel.scrollPosition = scrollPosition;
};

/**
 * The arguments must fit the windows they go to: some take a bare id, others an array.
 * 'street-beginning' goes without open and so shows the street without prosper, while the other
 * street scenes have it. For dispatch the three talents get rates of 60, 72 and 84.
 */
export const samples: Samples = {
  'street-beginning': street(1600),
  'street-end': open(street(0)),
  'street-canal': open(street(1000)),
  buy: open(() => ViewMgr.it.push(BuildingBuildlDialog, [8])),
  bought: open(() => ViewMgr.it.push(BuildingBuySucDialog, 7)),
  extend: open(() => ViewMgr.it.push(BuildingExtensionDialog, 2)),
  extended: open(() => ViewMgr.it.push(BuildingExtensionSucDialog, [2, 74, 8])),
  income: open(() => ViewMgr.it.push(BuildingMakeMoneyDialog)),
  'income-shop': open(() => ViewMgr.it.push(BuildingProfitDetailsDialog, 1)),
  recommended: open(() => ViewMgr.it.push(BuildingRecommendTalentDialog, 1)),
  attributes: open(() => ViewMgr.it.push(TalentDescDialog)),
  celebration: open(() => ViewMgr.it.push(ActivityDialog)),
  party: open(async () => {
    // The city is awaited first so that the celebration is pushed after it and lies over it.
    await ViewMgr.it.push(MainCityView);
    await ViewMgr.it.push(CelebrationView, ['轰动全城', []]);
  }),
  appointment: open(() => ViewMgr.it.push(TalentAppointmentDialog, [1, 3])),
  dispatch: open(() =>
    ViewMgr.it.push(TalentAppointmentDispatchDialog, [
      [300001, 300005, 300011].map((talentRefId, i) => ({ talentRefId, successRate: 60 + 12 * i })),
    ]),
  ),
  offline: open(() => {
    // Must be set before the push, as the window tells of this income. The time is 8 hours and 5
    // seconds in milliseconds: above the ten minutes that make it news, below the seven days of a
    // long absence.
    BuildingProxy.re.offlineIncome = { time: 28_805_000, dollar: 128_000_000 };
    return ViewMgr.it.push(OfflineRewardView);
  }),
  ready: open(() => ViewMgr.it.push(BuildingPopupView, 8)),
};
