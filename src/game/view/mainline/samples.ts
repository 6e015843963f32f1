/*
 * Opens the mainline's windows for the workbench, each in a state worth looking at. Some samples
 * first play the mainline through MainlineProxy up to a certain step, others open a window at once
 * or hand it made-up values. The proxy and the manager of the automatic fight are shared, so what
 * one sample has done is still there for the next.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { StepEvent } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { quickLook } from './dressUp';
import { MainLineAutoFightAwardView } from './MainLineAutoFightAwardView';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';
import { MainLineAutoView } from './MainLineAutoView';
import { MainlineChapterEffectView } from './MainlineChapterEffectView';
import { MainlineChapterView } from './MainlineChapterView';
import { MainlineClothesView } from './MainlineClothesView';
import { MainlineDecisionResultView } from './MainlineDecisionResultView';
import { MainlineDecisionView } from './MainlineDecisionView';
import { MainlineDispatchPersonView } from './MainlineDispatchPersonView';
import { MainlineMapView } from './MainlineMapView';
import { MainlineMemoryView } from './MainlineMemoryView';
import { MainlineMonthCardDialog } from './MainlineMonthCardDialog';
import { MainlineNegotiateView } from './MainlineNegotiateView';
import { MainlineProxy } from './MainlineProxy';
import { strongest } from './strongest';

/** Sees to all that waits, up to a step. */
async function travelTo(gm: Gm, stageId: number, step: number) {
  // The loop below reads this one object again and again, so it ends only because the awaited
  // calls move its stageId and step on.
  const { re } = MainlineProxy;
  // Money is given only at the very first stage.
  if (re.stageId === 101) await gm('item', eCURRENCY_INITIAL_TYPE.DOLLAR, 500_000);
  await StepRefMgr.it.loadStepRef(re.chapterId);
  // Both numbers have to be reached. For stage 105 and step 2, somebody at 104 and step 7 goes on
  // because of the stage, and at 105 and step 1 because of the step.
  while (re.stageId < stageId || re.step < step) {
    // One thing is settled in each round, a waiting dialogue before the event and the event before
    // the next step. The last branch is for a stage that has no stepRef.
    if (re.dialogGroupRefId) await re.sendDialogCompleted(re.dialogGroupRefId);
    else if (re.eventType === StepEvent.decision) await re.sendOptSelect(net.CmdOptEnum.A);
    else if (re.eventType === StepEvent.dispatch) await re.sendTalentSelect(strongest());
    else if (re.eventType === StepEvent.clothing) await re.sendClothingBattle(quickLook());
    else if (re.eventType === StepEvent.boss) await re.sendBattle();
    else if (re.stepRef) await re.sendForward();
    else await re.sendDialogStage(re.stageId);
  }
  // The loop ends on arrival, so a dialogue that waits at the goal itself is still to be told.
  if (re.dialogGroupRefId) await re.sendDialogCompleted(re.dialogGroupRefId);
}

export const samples: Samples = {
  chapter() {
    UserLocalStore.set(UserLocalStore.FirstGoto_Chapter, 1);
    return ViewMgr.it.push(MainlineChapterView);
  },
  'chapter-begins': () => ViewMgr.it.push(MainlineChapterEffectView, 13),
  async map(gm) {
    await travelTo(gm, 105, 1);
    return ViewMgr.it.push(MainlineMapView);
  },
  async event(gm) {
    // Nothing at step 2 is answered apart from a dialogue, so an event there is still open when
    // the map appears.
    await travelTo(gm, 105, 2);
    return ViewMgr.it.push(MainlineMapView);
  },
  'month-cards': () => ViewMgr.it.push(MainlineMonthCardDialog),
  decision: () => ViewMgr.it.push(MainlineDecisionView),
  result: () =>
    ViewMgr.it.push(MainlineDecisionResultView, {
      text: '漆是真的，祖传是假的。招牌亮了。',
      items: [{ itemRefId: 100002, count: 5, itemType: 1 }],
    }),
  async dispatch(gm) {
    await travelTo(gm, 105, 6);
    return ViewMgr.it.push(MainlineDispatchPersonView);
  },
  async rival(gm) {
    await travelTo(gm, 105, 7);
    // The map is awaited first, so that the rival's window lies above it.
    await ViewMgr.it.push(MainlineMapView);
    return ViewMgr.it.push(MainlineNegotiateView, [() => {}]);
  },
  async auto(gm) {
    await gm('level', 10);
    const { it } = MainLineAutoFightMgr;
    // No automatic fight is started: the values are written straight into the shared manager, and
    // they stay there after the window is closed.
    Object.assign(it, {
      isRunning: true,
      log: ['胜了钱多多', '捡到一只宝箱', '伙伴把事办成了'],
      stages: 3,
      spent: 5200,
    });
    it.items = [100002, 100013, 200069].map(itemRefId => new ItemVO(itemRefId, 12));
    return ViewMgr.it.push(MainLineAutoView);
  },
  award() {
    // Only the reason is set; the rest is whatever the manager holds by now, for instance from the
    // sample before.
    MainLineAutoFightMgr.it.reason = '前面有故事，一起去听听';
    return ViewMgr.it.push(MainLineAutoFightAwardView);
  },
  clothes: () => ViewMgr.it.push(MainlineClothesView),
  memory: () => ViewMgr.it.push(MainlineMemoryView),
};
