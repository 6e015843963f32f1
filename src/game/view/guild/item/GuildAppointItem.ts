/*
 * Shows one role with its head count against its limit, and lets the given member be named to it.
 * Count and limit are worked out once in setData and shared by the text, the skin and the click
 * handler, so the row must be filled again when the members change.
 */
import { CmdCode, net } from '@gen/net';
import { GuildAppointItemUI } from '@gen/ui/guild/item/GuildAppointItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { GuildConst } from '../GuildConst';
import { ROLE_NAMES } from '../GuildHelper';
import { GuildMainShowVO } from '../GuildMainShowVO';
import type { GuildMemberVO } from '../GuildMemberVO';
import { GuildProxy } from '../GuildProxy';

/** A role, how many have it, and how many may. */
export class GuildAppointItem extends GuildAppointItemUI {
  setData(role: net.CmdMemberType, member: GuildMemberVO) {
    const { re } = GuildProxy;
    const { viceLimit, eliteLimit, peopleLimit } = new GuildMainShowVO(re.guildInfoData!).limits;
    const { VICE_PRESIDENT, ELITE } = net.CmdMemberType;
    // Any role but vice president and elite falls back to the limit for people. With viceLimit 2
    // and two vice presidents the row reads 2/2 and turns grey.
    const limit = role === VICE_PRESIDENT ? viceLimit : role === ELITE ? eliteLimit : peopleLimit;
    const count = re.members.filter(({ type }) => type === role).length;
    const isHis = member.role === role;
    this.lbRole.text = ROLE_NAMES[role];
    this.lbCount.text = `${count}/${limit}`;
    this.btnSet.label = isHis ? '现任' : '任命';
    this.btnSet.skin = isHis || count >= limit ? 'btn-grey' : 'btn-yellow';
    this.btnSet.onClick(({ target }) => {
      // Tested before the limit, so a role he already holds gives no tip even when it is full.
      if (isHis) return;
      if (count >= limit) return UIHelper.showTips(StringUtil.format(GuildConst.MEMBER_ENOUGH_TIP, ROLE_NAMES[role]));
      BeMgr.it.bindCode(target, CmdCode.GuildNominate);
      re.sendGuildNominateReqMsg(member.getPlayerId(), role);
    });
  }
}
