/*
 * Draws one player's head and nickname from what the server tells about a friend.
 */
import type { net } from '@gen/net';
import { GuestItemUI } from '@gen/ui/common/item/GuestItemUI';

/** Somebody at the table. */
export class GuestItem extends GuestItemUI {
  setData({ playerPersonality, nickname }: net.CmdFriendBaseVO) {
    this.viewHead.setData(playerPersonality);
    this.lbName.text = nickname;
  }
}
