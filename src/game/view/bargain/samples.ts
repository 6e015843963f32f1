/*
 * Prepares the bargain screens for the workbench, playing real requests until the game is in the
 * state that a screen needs. The samples lean on one another: one gives level and attempts, the
 * next begins a sale at stage 1, and those after it go on with that sale through stageInfo. The
 * helpers seller, sell and finish hold the steps that more than one sample or turn needs.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { BargainBattleView } from './BargainBattleView';
import { BargainEffectDialog } from './BargainEffectDialog';
import { BargainEventDialog } from './BargainEventDialog';
import { BargainFastRewardView } from './BargainFastRewardView';
import { BargainFinishDialog } from './BargainFinishDialog';
import { BargainMainView } from './BargainMainView';
import { BargainProxy } from './BargainProxy';
import { BargainQuickDialog } from './BargainQuickDialog';
import { BargainSelectTrickDialog } from './BargainSelectTrickDialog';
import { GUEST_TALENTS, SS, tasteFor } from './bargainRules';

const STAGE = 1;

async function seller(gm: Gm) {
  await gm('level', 40);
  await gm('item', eCURRENCY_INITIAL_TYPE.BargainNum, 60);
}

/** Does what these customers like, until something happens or nothing is left. */
async function sell(until: () => boolean) {
  const { re } = BargainProxy;
  // The condition reads stageInfo afresh on each turn, because the awaited requests are what move
  // the sale on.
  while (re.stageInfo!.trickRefId.length && !until()) {
    const { event, trickRefId } = re.stageInfo!;
    const { customer } = BargainRefMgr.it.getStage(STAGE)!;
    // The first trick with a taste above 0 wins. If the customer likes none of them, the first one
    // offered is used, so the sale still moves on.
    const liked = trickRefId.find(id => tasteFor(BargainRefMgr.it.getRandom(id)!, customer) > 0);
    // A waiting event is answered before any trick is tried, with its first choice.
    if (event.length) await re.sendSelectEvent(event[0]!.eventRefId);
    else await re.sendSelectTrick(liked ?? trickRefId[0]!);
  }
}

/**
 * With fewer talents than GUEST_TALENTS, slice simply passes all of them.
 */
const finish = () => BargainProxy.re.sendFinish(true, TalentProxy.re.getTalentRefIds().slice(0, GUEST_TALENTS));

export const samples: Samples = {
  async main(gm) {
    await seller(gm);
    return ViewMgr.it.push(BargainMainView);
  },
  async run() {
    await BargainProxy.re.send3603(STAGE);
    ViewMgr.it.popByName(BargainMainView.NAME);
    return ViewMgr.it.push(BargainBattleView);
  },
  trick: () => ViewMgr.it.push(BargainSelectTrickDialog, [BargainProxy.re.stageInfo!.trickRefId[0]!]),
  async event() {
    await sell(() => BargainProxy.re.stageInfo!.event.length > 0);
    return ViewMgr.it.push(BargainEventDialog);
  },
  effect: () => ViewMgr.it.push(BargainEffectDialog, [2]),
  async guest() {
    // Never asks to stop early, so the sale runs until no trick is left.
    await sell(() => false);
    return ViewMgr.it.push(BargainBattleView);
  },
  async finish() {
    const reply = await finish();
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BargainFinishDialog, [reply]);
  },
  async sweep() {
    await BargainProxy.re.send3609(STAGE);
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BargainQuickDialog, [20, STAGE]);
  },
  async swept() {
    const { re } = BargainProxy;
    // Not every evening is worth an ss.
    while (re.getLevelStar(STAGE) < SS) {
      await re.send3603(STAGE);
      await sell(() => false);
      await finish();
    }
    // Comes after the loop, so the stage already holds the SS grade that sweepHindrance asks for.
    const reply = await re.sendFastFinish(STAGE, 5);
    return ViewMgr.it.push(BargainFastRewardView, [reply]);
  },
};
