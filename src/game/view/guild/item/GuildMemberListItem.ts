/*
 * Fills one row with a member's name, role, power, contribution and time online, and wires two
 * taps: the button opens the appoint dialog for him, the head his player details. Both bind the
 * tapped node to the dialog's name before they open it.
 */
import { GuildMemberListItemUI } from '@gen/ui/guild/item/GuildMemberListItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { GuildConst } from '../GuildConst';
import { GuildHelper } from '../GuildHelper';
import type { GuildMemberVO } from '../GuildMemberVO';

/** A member, what he is and what he has done. */
export class GuildMemberListItem extends GuildMemberListItemUI {
  setData(member: GuildMemberVO) {
    const { playerPersonality, vipLevel, nickname, power } = member.base;
    this.viewHead.setData(playerPersonality, vipLevel);
    // Long absence greys the head only; whether he is online now is told by the colour of the
    // time.
    this.viewHead.gray = member.isLongAway;
    this.lbName.text = nickname;
    this.lbTitle.text = member.getTitle();
    this.lbJob.text = `(${member.getJob()})`;
    // Vice chairmen and whoever ranks above them are green, which relies on a higher rank having a
    // higher powerLevel.
    this.lbJob.color = member.powerLevel >= GuildConst.MEMBER_POWER_VICE_CHAIRMAN_LEVEL ? '#22a74a' : '#b59079';
    this.lbContribution.text = member.getContribution();
    this.lbPower.text = power.toLocaleString('en');
    this.lbTime.text = member.getOnLineTime();
    this.lbTime.color = member.isOnLine ? '#1ea009' : '#ee423f';
    this.btnAppoint.visible = member.isCanApposition();
    this.btnAppoint.onClick(({ target }) => {
      BeMgr.it.bindView('GuildAppointDialog', BeTransVO.create(target));
      GuildHelper.openGuildAppointDialog(member);
    });
    UIHelper.bindClick(this.viewHead, ({ target }) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetailView(member.getPlayerId());
    });
  }
}
