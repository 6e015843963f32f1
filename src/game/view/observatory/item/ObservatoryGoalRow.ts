/*
 * Base for the rows that show a goal from one of the observatory's tables. A subclass calls show()
 * with its table and title; show() hands the goal's fields to draw(), together with a claim that
 * sends the request and then lets tell() play the goal's scene.
 */
import { CmdCode } from '@gen/net';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import type { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { GoalRow } from '@/game/view/dynamicActivity/item/GoalRow';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { ObservatoryProxy } from '../ObservatoryProxy';
import type { GoalTable, ObservatoryGoalRef } from '../observatoryRules';

export type ObservatoryGoal = ReturnType<typeof getGoals<ObservatoryGoalRef>>[number];

/** The tale goes on, in editions that have one. */
async function tell(activityId: string, tale = 0) {
  const rows = ObservatoryProxy.re.getRefMgr(activityId).getRefs('observatoryDialogueRef');
  // A goal without a tale asks for group 0; if no row carries the group, the dialogue manager is
  // left untouched.
  if (!rows.some(({ dialogueGroupId }) => dialogueGroupId === tale)) return;
  DialogueRefMgr.it.setObservatoryDialogue([...rows]);
  await PlotUtil.play(tale);
}

/** Something to reach under the stars. */
export abstract class ObservatoryGoalRow extends GoalRow {
  protected show(table: GoalTable, title: string, goal: ObservatoryGoal, open?: () => void) {
    const { activityId, ref } = goal;
    this.draw({
      ...goal,
      ...{ title, targetValue: ref.targetValue, reward: ref.reward, way: ref.way, open },
      code: CmdCode.ObservatoryClaim,
      claim: async () => {
        // The request goes first, so a claim that fails plays no scene. The reply is handed on
        // only after the scene has ended.
        const reply = await ObservatoryProxy.re.sendClaim(activityId, table, ref.refId);
        await tell(activityId, ref.tale);
        return reply;
      },
    });
  }
}
