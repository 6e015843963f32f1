/*
 * Copies what the server says of the offer into NewHandGiftMgr, from two pushes and from the
 * initial request, and passes each on as a notification under the same command code. The manager
 * is written before the notification goes out, because listeners such as NewHandGiftIcon read the
 * manager and not the payload.
 */
import { CmdCode } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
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
      UIHelper.showTips('椅子到了。一把给客人，一把给你自己。');
      showReward(push.reward);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.NewHandGiftInfo, reply => {
      NewHandGiftMgr.it.gift = reply.gift;
      this.sendNotification(CmdCode.NewHandGiftInfo, reply);
    });
  }

  /**
   * The gift sits in a shared singleton, so it has to be dropped by hand; after that isBuy gives
   * false and endTime 0.
   */
  override clear() {
    NewHandGiftMgr.it.gift = null;
  }
}
