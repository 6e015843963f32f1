/*
 * Shows a race's tag, the time left and one of two pictures, refreshed every second from the
 * activity's state. The loop that setData starts is ended by draw itself once no time is left. The
 * state of the last draw is kept, so that a change can be told from a mere redraw.
 */
import { RacePhaseUI } from '@gen/ui/race/item/RacePhaseUI';
import { DynamicActivityState } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { EventCenter } from '@/qj/facade/EventCenter';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Whether a race runs or pays its rewards, and how much longer. It tells the list when that changes. */
export class RacePhase extends RacePhaseUI {
  private info!: DynamicActivityVO;
  private state?: DynamicActivityState;

  setData(info: DynamicActivityVO) {
    this.info = info;
    this.timer.loop(1000, this.draw);
    this.draw();
  }

  private readonly draw = () => {
    const { tag, state, leftTime } = DynamicActivityProxy.re.getActivityState(this.info);
    this.lblTag.text = tag;
    this.lblNow.text = TimerUtils.daysOrClock(leftTime);
    this.imgReward.visible = state === DynamicActivityState.rewarding;
    this.imgConduct.visible = !this.imgReward.visible;
    if (!leftTime) this.timer.clear(this.draw);
    const before = this.state;
    this.state = state;
    // The first draw has nothing to compare with, so it records the state and sends no event.
    if (before !== undefined && before !== state) EventCenter.eventAll(NotifyName.ChallengeRank);
  };
}
