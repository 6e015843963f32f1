/*
 * Hands the rows of the gift table to the list as they come, neither filtered nor sorted; whether
 * a gift is sold already or needs a higher level is worked out per row in VipChargeGiftItem.
 */
import { CmdCode } from '@gen/net';
import { VipChargeGiftUI } from '@gen/ui/vip/VipChargeGiftUI';
import { VipChargeGiftRefMgr } from '@/data/ref/VipChargeGiftRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What regulars may buy for money, once each. */
export class VipChargeGift extends BaseMediator<VipChargeGiftUI> {
  static readonly NAME = 'VipChargeGift';

  init() {
    this.setViewComponent(new VipChargeGiftUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ProductInfo, CmdCode.PlayerBc];
  }

  override draw() {
    this.ui.list.array = VipChargeGiftRefMgr.it.getRefs();
  }
}
