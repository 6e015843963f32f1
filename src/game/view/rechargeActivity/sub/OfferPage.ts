import { CmdCode } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import type { View } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** A tab of the recharge hub with an offer that runs for some days. */
export abstract class OfferPage<UI extends View> extends BaseSubMediator<UI> {
  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetPlayerDynamicActivityInfo, NotifyName.MAIN_CITY_UPDATE_ICON];
  }
}
