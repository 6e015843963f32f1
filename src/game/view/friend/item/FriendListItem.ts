/*
 * Puts a friend's row together from two parts that get the same FriendVO, one for who he is and
 * one for the gifts. It adds the friendship and a button for flowers, which hands on his id and
 * name.
 */
import { FriendListItemUI } from '@gen/ui/friend/item/FriendListItemUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { ItemFlowerUseDialog } from '@/game/view/item/ItemFlowerUseDialog';
import { StringUtil } from '@/qj/util/StringUtil';
import type { FriendVO } from '../FriendVO';

/** A friend, with what the player can do for him. */
export class FriendListItem extends FriendListItemUI {
  setData(friend: FriendVO) {
    this.viewBase.setData(friend);
    this.viewAction.setData(friend);
    this.lbFondness.text = StringUtil.format(Language.kk4, friend.friendValue);
    bindView(this.btnFlower, ItemFlowerUseDialog, (): [number, string] => [friend.playerId, friend.nickname]);
  }
}
