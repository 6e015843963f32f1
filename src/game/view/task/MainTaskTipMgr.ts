import { net } from '@gen/net';
import type { MainTaskViewUI } from '@gen/ui/task/MainTaskViewUI';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { Stage } from '@/qj/engine';
import { TaskProxy } from './TaskProxy';

const IDLE_MS = 15_000;
const SHOWN_MS = 5000;

/** Reminds a newcomer who does nothing for a while of his main task. */
export class MainTaskTipMgr {
  static readonly it = new MainTaskTipMgr();

  init(bar: MainTaskViewUI) {
    const hide = () => {
      bar.imgTip.visible = false;
      bar.timer.once(IDLE_MS, show);
    };
    const show = () => {
      // The reminder would lie over the announcements, which come when a player has learnt to follow his task.
      if (MainCityRollingProxy.re.rollingList.length) return;
      const isAchieved = TaskProxy.re.getFirstMainTask()?.state === net.TaskState.Achieved;
      bar.lbTip.text = isAchieved ? '任务完成啦，快来领奖！' : '跟着任务走，小城更热闹！';
      bar.imgTip.visible = true;
      bar.timer.once(SHOWN_MS, hide);
    };
    const restart = () => {
      bar.timer.clear(hide);
      hide();
    };
    Stage.it.on('tapped', restart);
    bar.once('destroyed', () => Stage.it.off('tapped', restart));
    hide();
  }
}
