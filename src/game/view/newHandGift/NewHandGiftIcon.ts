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

const SECOND = 1000;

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
    const { timer } = this.owner;
    timer.clear(this.tick);
    if (!NewHandGiftMgr.it.getNewHandGiftRef() || NewHandGiftMgr.it.isBuy()) return this.wait(false);
    timer.loop(SECOND, this.tick);
    this.tick();
  }

  override onRemove() {
    this.owner.timer.clear(this.tick);
  }

  private readonly tick = () => {
    const left = Math.max(NewHandGiftMgr.it.endTime - TimerUtils.serverTime, 0);
    this.owner.lblTime.text = TimerUtils.leftTime(left);
    if (!left) this.owner.timer.clear(this.tick);
    this.wait(left > 0 && !SdkUtils.hideRecharge);
  };

  /** One guest at a time is in the city. */
  private wait(waits: boolean) {
    if (this.owner.waits === waits) return;
    this.owner.waits = waits;
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
