/*
 * Draws a suggested player with a button that tells how things stand: already a friend, already
 * asked, or free to ask. Friendship comes from the list in FriendProxy, the application from the
 * player himself.
 */
import { CmdCode } from '@gen/net';
import { FriendRecommendItemUI } from '@gen/ui/friend/item/FriendRecommendItemUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { FriendProxy } from '../FriendProxy';
import type { FriendVO } from '../FriendVO';

/** Somebody whom the player may ask to be friends. */
export class FriendRecommendItem extends FriendRecommendItemUI {
  setData(player: FriendVO) {
    const { btnApply } = this;
    this.viewBase.setData(player);
    const isFriend = !!FriendProxy.re.getFriendInfo(player.playerId);
    // Friendship is looked at first, so a friend who had also been asked reads as a friend.
    btnApply.skin = isFriend || player.hadApplied ? 'btn-grey' : 'btn-green';
    btnApply.label = isFriend ? '已是好友' : player.hadApplied ? '已申请' : '加好友';
    btnApply.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FriendApply);
      FriendProxy.re.sendFriendApply(player.playerId);
    });
  }
}
