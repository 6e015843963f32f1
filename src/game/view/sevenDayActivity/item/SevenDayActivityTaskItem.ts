/*
 * Shows a task with a coloured word in brackets where the progress bar would be. The constructor
 * hides the bar once and restyles lbl2; setData lets the base class draw first, then sets reward,
 * word and button from the activity's own task record.
 */
import { net } from '@gen/net';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ActivityTaskItem } from '@/game/view/dynamicActivity/item/ActivityTaskItem';
import { StringUtil } from '@/qj/util/StringUtil';
import { SevenDayActivityDyProxy } from '../SevenDayActivityDyProxy';

const { Achieved, Finished } = net.TaskState;

/** A task of the first week: words say how far it is, in place of a bar. */
export class SevenDayActivityTaskItem extends ActivityTaskItem {
  constructor() {
    super();
    this.pbTask.visible = false;
    Object.assign(this.lbl2, { style: 'caption', align: 'left' });
  }

  override setData(task: Parameters<ActivityTaskItem['setData']>[0]) {
    const { ref } = task;
    const vo = SevenDayActivityDyProxy.re.getSevenDayVO();
    const { state, progress } = vo.getCmdCommonTaskInfo(ref.refId);
    const { reward, score } = vo.getRewardExceptScore(ref.reward);
    // Runs before the lines below so that their settings stay. The score goes into the note, while
    // listReward gets the reward without it.
    super.setData({ ...task, note: StringUtil.format(Language.p656, score) });
    const isTaken = state === Finished;
    const isDone = isTaken || state === Achieved;
    // Finished gives p201, Achieved p478; otherwise it tells progress against targetValue.
    const word = isTaken ? Language.p201 : isDone ? Language.p478 : MathUtil.briefOf(progress, ref.targetValue);
    this.lbl2.text = `(${word})`;
    this.lbl2.color = isDone ? ColorConsts.GREEN9 : ColorConsts.RED9;
    this.listReward.array = reward;
    this.btnGo.disabled = isTaken;
    // An unfinished task keeps the label it had after super.setData.
    if (isDone) this.btnGo.label = isTaken ? Language.p653 : Language.p655;
    // Its own button says so.
    this.btnGo.visible = true;
    this.imgClaimed.visible = false;
  }
}
