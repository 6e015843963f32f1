/*
 * Fills one row with an applicant and wires both buttons to the same request, which differs only
 * in the answer it carries.
 */
import { CmdCode, net } from '@gen/net';
import { GuildApplyItemUI } from '@gen/ui/guild/item/GuildApplyItemUI';
import { friendOf } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { GuildProxy } from '../GuildProxy';

/** Somebody at the door. */
export class GuildApplyItem extends GuildApplyItemUI {
  setData(player: net.CmdFriendBaseVO) {
    this.viewBase.setData(friendOf(player));
    for (const [button, answer] of [
      [this.btnAllow, net.CmdApplyAction.ALLOW],
      [this.btnReject, net.CmdApplyAction.REJECT],
    ] as const) {
      button.onClick(({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.GuildProcessApply);
        // The player id limits the answer to this one applicant; the buttons in GuildApplyView
        // send none.
        GuildProxy.re.sendGuildProcessApplyReqMsg(answer, player.playerId);
      });
    }
  }
}
