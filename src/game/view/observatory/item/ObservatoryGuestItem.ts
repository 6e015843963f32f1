/*
 * Shows one guest by head and nickname, both taken straight from the server's record.
 */
import type { net } from '@gen/net';
import { ObservatoryGuestItemUI } from '@gen/ui/observatory/ObservatoryGuestItemUI';

/** Somebody at the table. */
export class ObservatoryGuestItem extends ObservatoryGuestItemUI {
  setData({ playerPersonality, nickname }: net.CmdFriendBaseVO) {
    this.viewHead.setData(playerPersonality);
    this.lbName.text = nickname;
  }
}
