/*
 * Lists the point rewards of the first week and lets the player claim them, with drawClaims doing
 * the work. The phases are passed as a function that builds a new view object at each call, so
 * that reading them after a claim gives the current states and not those of the first draw.
 */
import { CmdCode } from '@gen/net';
import { SevenDayActivityAllGiftViewUI } from '@gen/ui/sevenDayActivity/SevenDayActivityAllGiftViewUI';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SevenDayActivityDyProxy } from './SevenDayActivityDyProxy';

/** All that the points of the first week bring. */
export class SevenDayActivityAllGiftView extends BaseMediator<SevenDayActivityAllGiftViewUI> {
  static readonly NAME = 'SevenDayActivityAllGiftView';

  init() {
    this.toDialog();
    this.setViewComponent(new SevenDayActivityAllGiftViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override draw() {
    const { re } = SevenDayActivityDyProxy;
    drawClaims(
      this.ui,
      () => re.getSevenDayVO().getPhases(),
      ({ state }) => state,
      ({ activityId, ref }) => re.sendCmdSevenDayActivityActiveRewardReqMsg(activityId, ref.refId),
    );
  }
}
