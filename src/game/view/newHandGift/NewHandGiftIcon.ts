/*
 * Keeps the `waits` flag and the countdown of a city guest in step with the offer held by
 * NewHandGiftMgr. Registration and the three notifications all lead to flush, which reads the
 * manager afresh, so the payload of a notification is not used here. The city is asked to update
 * its icons just when the flag changes.
 */
import { CmdCode } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { SdkUtils } from '@/data/SdkUtils';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { NewHandGiftGuest } from './NewHandGiftGuest';
import { NewHandGiftMgr } from './NewHandGiftMgr';
import { NewHandGiftView } from './NewHandGiftView';

/** Counts down in the city while the newcomers' package is offered. */
export class NewHandGiftIcon extends SMediator<NewHandGiftGuest> {
  static readonly NAME = 'NewHandGiftIcon';

  override onRegister() {
    UIHelper.bindClick(this.owner.btn, ({ target }) => {
      if (NewHandGiftMgr.it.isBuy()) return;
      BeMgr.it.bindView(NewHandGiftView.NAME, BeTransVO.create(target));
      ViewMgr.it.push(NewHandGiftView);
    });
    this.flush();
  }

  override listNotificationInterests() {
    return [CmdCode.NewHandGiftInfo, CmdCode.NewHandGiftActiveBc, CmdCode.NewHandGiftBuyBc];
  }

  override handleNotification() {
    this.flush();
  }

  override flush() {
    const { endTime } = NewHandGiftMgr.it;
    // With no offer endTime is 0 and the first test fails; an offer that is bought fails the
    // second, even with time left.
    const isOffered = endTime > TimerUtils.serverTime && !NewHandGiftMgr.it.isBuy();
    if (isOffered) this.owner.lblTime.setData(endTime, '{0}', () => this.wait(false));
    // With hideRecharge set, the label still gets its end time but the guest does not wait.
    this.wait(isOffered && !SdkUtils.hideRecharge);
  }

  /** One guest at a time is in the city. */
  private wait(waits: boolean) {
    // Without this check every flush would send the city update, also when nothing has changed.
    if (this.owner.waits === waits) return;
    this.owner.waits = waits;
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
