/*
 * Keeps the gift icon of the city in step with the offers held by LimitGiftProxy. Registering
 * binds the dialog to the icon and asks for the list. A change of the offers then redraws the
 * countdown, sets the waits flag and sends MAIN_CITY_UPDATE_ICON. A shortage notice takes another
 * path: it touches nothing on the icon and goes to the server as a question.
 */
import { CmdCode } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';
import { bindView } from '@/game/view/common/bindView';
import type { Notification } from '@/qj/facade/Notification';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { LimitGiftDialog } from './LimitGiftDialog';
import type { LimitGiftGuest } from './LimitGiftGuest';
import { LimitGiftProxy } from './LimitGiftProxy';

/** What the player has just tapped opens first. */
const ON_HIS_WAY_MS = 1500;

/** Shows in the city how long the next gift is still offered, and tells the server what the player runs short of. */
export class LimitGiftIconItem extends SMediator<LimitGiftGuest> {
  static readonly NAME = 'LimitGiftIconItem';

  override onRegister() {
    bindView(this.owner, LimitGiftDialog);
    LimitGiftProxy.re.sendLimitGiftInfoReq();
  }

  override listNotificationInterests() {
    return [
      CmdCode.LimitGiftInfo,
      CmdCode.LimitGiftBc,
      CmdCode.LimitGiftBuy,
      NotifyName.LIMIT_GIFT_REMOVE,
      NotifyName.ITEM_NOT_ENOUGH,
    ];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === NotifyName.ITEM_NOT_ENOUGH) return this.report(notification.getBody<number>());
    this.flush();
    // Must follow flush, which sets waits anew; read earlier, the flag would still tell of the
    // time before this push.
    const isNew = notification.getName() === CmdCode.LimitGiftBc && this.owner.waits;
    if (isNew)
      this.owner.timer.once(ON_HIS_WAY_MS, () => ViewMgr.it.updateBackMainCityOpen([{ view: LimitGiftDialog }]));
  }

  override flush() {
    const { owner } = this;
    const [gift] = LimitGiftProxy.re.gifts;
    owner.waits = LimitGiftProxy.re.isOffering;
    // Without a gift the label keeps its last time, while waits turns false.
    if (gift) owner.lblTime.setData(gift.endTime);
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private report(itemRefId: number) {
    // A shortage of an item outside this table costs no request.
    if (LimitGiftRefMgr.it.notEnoughItemRefId.includes(itemRefId))
      LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(itemRefId);
  }
}
