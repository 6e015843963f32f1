/*
 * Draws one button in one of three looks and decides again at the tap what it does. The order is
 * the same both times: a gift that waits is taken first, then one can be sent, and otherwise a tip
 * says that today's has gone out. Both read the same friend object, so the tap goes by its state
 * at that moment, not by the look.
 */
import { CmdCode } from '@gen/net';
import { FriendActionItemUI } from '@gen/ui/friend/item/FriendActionItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { FriendProxy } from '../FriendProxy';
import type { FriendVO } from '../FriendVO';
import { FriendClaim } from '../friendRules';

const canTake = ({ canRewardGift }: FriendVO) => canRewardGift && !FriendProxy.re.isFull;

/** The gift between the player and a friend: to take, to send, or sent. */
export class FriendActionItem extends FriendActionItemUI {
  setData(friend: FriendVO) {
    const { btn } = this;
    const look = canTake(friend)
      ? ['btn-green', Language.p200]
      : friend.canSendGift
        ? ['btn-blue', '送礼']
        : ['btn-grey', '已送'];
    [btn.skin, btn.label] = look as [string, string];
    btn.onClick(event => this.act(friend, event));
  }

  private async act(friend: FriendVO, { target }: ClickEvent) {
    const { playerId, canSendGift } = friend;
    if (canTake(friend)) {
      BeMgr.it.bindCode(target, CmdCode.FriendRewardGift);
      // The reward can be shown only once the answer is there; if the request fails, nothing is
      // shown.
      showReward((await FriendProxy.re.sendFriendRewardGift(FriendClaim.one, playerId)).reward);
    } else if (canSendGift) {
      BeMgr.it.bindCode(target, CmdCode.FriendSendGift);
      await FriendProxy.re.sendFriendGift(playerId);
    } else UIHelper.showTips('今天已经送过礼啦');
  }
}
