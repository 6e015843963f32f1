/*
 * Fills a row with a friend's head, VIP level and nickname, all read from his FriendVO.
 */
import { ChaAddPrivateItemUI } from '@gen/ui/chat/item/ChaAddPrivateItemUI';
import type { FriendVO } from '@/game/view/friend/FriendVO';

export class ChaAddPrivateItem extends ChaAddPrivateItemUI {
  setData({ personality, vipLevel, nickname }: FriendVO) {
    this.viewHead.setData(personality, vipLevel);
    this.lbName.text = nickname;
  }
}
