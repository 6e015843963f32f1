import { net } from '@gen/net';
import { GoalStepUI } from '@gen/ui/activityRank/GoalStepUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Box, type ClickEvent, ProgressBar } from '@/qj/engine';

interface Steps {
  goals: readonly Goal[];
  /** How far the player is. */
  value: number;
  /** Shown in place of the rewards. */
  icon?: string;
  /** The command of the request, which `claim` sends. */
  code: number;
  claim: (refId: number) => Promise<{ reward: Received[] }>;
}

const BAR = { y: 68, height: 34 };

/** Rewards above a bar that fills towards them. A tap claims all that is reached, or tells what there is. */
export class StepBar extends Box {
  private readonly bar = this.addChild(Object.assign(new ProgressBar(), BAR, { fillSkin: 'bar-yellow' }));
  private steps: GoalStepUI[] = [];

  setData({ goals, value, icon, code, claim }: Steps) {
    const { width, bar } = this;
    const pace = width / goals.length;
    const takeAll = ({ target }: ClickEvent) => {
      BeMgr.it.bindCode(target, code);
      const waiting = goals.filter(({ state }) => state === net.TaskState.Achieved);
      return claimAll(
        () => waiting,
        () => claim(waiting.shift()!.ref.refId),
      );
    };
    while (this.steps.length < goals.length) this.steps.push(this.addChild(new GoalStepUI()));
    for (const [i, { ref, state }] of goals.entries()) {
      const step = this.steps[i]!;
      const [item] = ItemUtils.design2itemList(ref.reward);
      const isReady = state === net.TaskState.Achieved;
      step.x = pace * (i + 0.5) - step.width / 2;
      step.imgReward.skin = icon ?? item!.getItemIcon();
      step.imgReady.visible = isReady;
      step.imgTaken.visible = state === net.TaskState.Finished;
      step.lbTarget.text = `${ref.targetValue}`;
      UIHelper.bindClick(step, event =>
        isReady ? takeAll(event) : ItemUtils.showCustomItemDetailWithLog(item!, event),
      );
    }
    bar.width = width;
    bar.value = filledTo(
      value,
      goals.map(({ ref }) => ref.targetValue),
    );
  }
}

/** The goals stand at even distances, however far they are apart: from one to the next the bar fills evenly. */
function filledTo(value: number, targets: readonly number[]) {
  const next = targets.findIndex(target => value < target);
  if (next < 0) return 1;
  const before = targets[next - 1] ?? 0;
  const part = (value - before) / (targets[next]! - before);
  return Math.max(next - 0.5 + part, next ? 0 : part / 2) / targets.length;
}
