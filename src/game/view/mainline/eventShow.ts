/*
 * Shows what came of an event, in a window or as a passing tip with the items. The choice is
 * stored locally and counts only while the feature is open; `switchEventShow` turns it over,
 * `showOutcome` goes by it.
 */
import { eOpenRefId } from '@/data/constants';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MainlineDecisionResultView, type Outcome } from './MainlineDecisionResultView';

/** Whether the player is in a hurry, and reads what came of an event as he walks on. */
export const skipsEventShow = () =>
  UserLocalStore.isOn(UserLocalStore.Mainline_Skip_Event_Show) &&
  OpenMgr.it.checkOpenId(eOpenRefId.mainlineSkipEventShow);

export function switchEventShow() {
  if (!OpenMgr.it.checkTipsOpen(eOpenRefId.mainlineSkipEventShow)) return;
  UserLocalStore.set(UserLocalStore.Mainline_Skip_Event_Show, !skipsEventShow());
}

export function showOutcome(outcome: Outcome) {
  // Both ways return what the display gives back, so the caller can go on from there.
  if (!skipsEventShow()) return ViewMgr.it.push(MainlineDecisionResultView, outcome);
  UIHelper.showTips(outcome.text);
  return showReward(outcome.items);
}
