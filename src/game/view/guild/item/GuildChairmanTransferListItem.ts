/*
 * Shows one member and offers to make him president. The tap only asks; the request goes out from
 * the confirm callback, as the same nominate message that GuildAppointItem sends.
 */
import { CmdCode, net } from '@gen/net';
import { GuildChairmanTransferListItemUI } from '@gen/ui/guild/item/GuildChairmanTransferListItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { friendOf } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { GuildMemberVO } from '../GuildMemberVO';
import { GuildProxy } from '../GuildProxy';

/** Somebody who could be the next president. */
export class GuildChairmanTransferListItem extends GuildChairmanTransferListItemUI {
  setData(member: GuildMemberVO) {
    this.viewBase.setData(friendOf(member.base));
    this.btnTransfer.onClick(({ target }) =>
      UIHelper.showConfirmView(`${Language.p444}给“${member.base.nickname}”？`, () => {
        // Bound inside the callback, so merely opening the question ties nothing to the button.
        BeMgr.it.bindCode(target, CmdCode.GuildNominate);
        GuildProxy.re.sendGuildNominateReqMsg(member.getPlayerId(), net.CmdMemberType.PRESIDENT);
      }),
    );
  }
}
