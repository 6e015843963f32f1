/*
 * Shows what one member has built today and in seven days, and gives leaders a button to remind
 * him. setData decides whether the button is seen and how it looks, while remind checks the limit
 * again and talks to the server. A tap on the head opens the player's details.
 */
import { CmdCode, net } from '@gen/net';
import { GuildConstructHistoryItemUI } from '@gen/ui/guild/item/GuildConstructHistoryItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { GuildConst } from '../GuildConst';
import { ROLE_NAMES } from '../GuildHelper';
import { GuildProxy } from '../GuildProxy';
import { GuildUtil } from '../GuildUtil';

/** What a member has built. Leaders may remind who hasn't. */
export class GuildConstructHistoryItem extends GuildConstructHistoryItemUI {
  setData(member: net.CmdGuildConstructHistory) {
    const { playerId, type, daily, constructTips } = member;
    this.viewHead.setData(member.playerPersonality);
    this.lbName.text = member.name;
    // A plain member gets no role text; only the other roles are named.
    this.lbType.text = type === net.CmdMemberType.MEMBER ? '' : ROLE_NAMES[type];
    this.lbTime.text = `(${GuildUtil.timeToString(member.online ? 0 : member.offlineTime)})`;
    this.lbDaily.text = MathUtil.brief(daily);
    this.lbSevenDays.text = MathUtil.brief(member.sevenDays);
    // Three things must hold: the viewer leads, the member has built nothing today, and he is not
    // the viewer himself.
    this.btnTips.visible = GuildProxy.re.isLeader && daily <= 0 && playerId !== GlobalData.player.playerId;
    this.btnTips.skin = constructTips >= GuildConst.GUILD_TIPS_COUNT ? 'btn-grey' : 'btn-blue';
    this.btnTips.onClick(event => this.remind(member, event));
    UIHelper.bindClick(this.viewHead, ({ target }) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetailView(playerId);
    });
  }

  private async remind({ playerId, constructTips }: net.CmdGuildConstructHistory, { target }: ClickEvent) {
    const guildId = GuildProxy.re.guildInfoData?.baseInfo?.guildId;
    // The grey skin doesn't stop a tap, so the limit is enforced here. A missing guild id ends in
    // the same tip as too many reminders.
    if (constructTips >= GuildConst.GUILD_TIPS_COUNT || !guildId) return UIHelper.showTips(Language.y120);
    BeMgr.it.bindCode(target, CmdCode.GuildConstructTips);
    await GuildProxy.re.construction.sendGuildConstructTips(playerId, guildId);
    // Waits for the answer, so a request that fails never shows this tip.
    UIHelper.showTips(Language.y149);
  }
}
