/*
 * Links the limited packs to the server: it hands out the current offer, sends purchases, and
 * announces goods that the server pushes.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { LimitBeneVO } from './LimitBeneVO';

const { limitBenefits } = net.CmdEnumActivityType;

/** Packs that are there for a few days. */
export class LimitBeneProxy extends BaseProxy {
  static readonly NAME = 'LimitBeneProxy';
  static get re() {
    return proxy(LimitBeneProxy);
  }

  override onRegister() {
    // Pushed goods are shown here, then passed on as a notification. The reply to
    // `sendLimitBeneBuy` is shown by its caller instead.
    NetClient.it.on(CmdCode.LimitBeneBuyBc, this, push => {
      showReward(push.reward);
      this.sendNotification(CmdCode.LimitBeneBuyBc, push);
    });
  }

  /** Nothing while no such offer runs. */
  getLimitBeneVO() {
    const { re } = DynamicActivityProxy;
    // The check for an open activity comes first, because `getActivityVO` is then taken as
    // present.
    return re.activityIsOpen(limitBenefits) ? new LimitBeneVO(re.getActivityVO(limitBenefits)!) : undefined;
  }

  /** What costs no money. */
  sendLimitBeneBuy(activityId: string, refId: number) {
    return NetClient.it.sendOnce(CmdCode.LimitBeneBuy, { activityId, refId });
  }
}
