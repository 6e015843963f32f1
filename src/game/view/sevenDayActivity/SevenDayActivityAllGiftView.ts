import { CmdCode } from '@gen/net';
import { SevenDayActivityAllGiftViewUI } from '@gen/ui/sevenDayActivity/SevenDayActivityAllGiftViewUI';
import { claimOrder } from '@/game/view/common/claims';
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
    const phases = SevenDayActivityDyProxy.re.getSevenDayVO().getPhases();
    this.ui.list.array = phases.sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
  }
}
