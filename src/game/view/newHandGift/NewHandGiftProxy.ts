import { CmdCode, type net } from '@gen/net';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { NewHandGiftMgr } from './NewHandGiftMgr';

/** Hears of the package that is offered to newcomers. */
export class NewHandGiftProxy extends BaseProxy {
  static readonly NAME = 'NewHandGiftProxy';
  static get re() {
    return proxy(NewHandGiftProxy);
  }

  override onRegister() {
    NetClient.it.on(CmdCode.NewHandGiftActiveBc, this, push => {
      NewHandGiftMgr.it.gift = push.gift;
      this.sendNotification(CmdCode.NewHandGiftActiveBc, push);
    });
    NetClient.it.on(CmdCode.NewHandGiftBuyBc, this, push => {
      NewHandGiftMgr.it.gift = push.gift;
      this.sendNotification(CmdCode.NewHandGiftBuyBc, push);
      showReward(push.reward);
    });
  }

  override getInitReqFns() {
    const fn = (reply: net.CmdNewHandGiftInfoRspMsg) => {
      NewHandGiftMgr.it.gift = reply.gift;
      this.sendNotification(CmdCode.NewHandGiftInfo, reply);
    };
    return { cmdCode: CmdCode.NewHandGiftInfo, fn };
  }

  override clear() {
    NewHandGiftMgr.it.gift = null;
  }
}
