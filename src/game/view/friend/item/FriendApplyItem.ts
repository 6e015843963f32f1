/*
 * Draws an applicant through the common base view and gives both buttons the same handler, which
 * differs only in the answer it sends. The row does not change itself after a tap.
 */
import { CmdCode } from '@gen/net';
import { FriendApplyItemUI } from '@gen/ui/friend/item/FriendApplyItemUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { FriendProxy } from '../FriendProxy';
import type { FriendVO } from '../FriendVO';
import { FriendAnswer } from '../friendRules';

/** Somebody who would like to be a friend. */
export class FriendApplyItem extends FriendApplyItemUI {
  setData(player: FriendVO) {
    this.viewBase.setData(player);
    for (const [button, answer] of [
      [this.btnAccept, FriendAnswer.accept],
      [this.btnDecline, FriendAnswer.decline],
    ] as const) {
      // Each turn of the loop has its own answer, so the two handlers do not share one.
      button.onClick(({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.FriendApplyOpera);
        FriendProxy.re.sendFriendApplyOpera(answer, player.playerId);
      });
    }
  }
}
