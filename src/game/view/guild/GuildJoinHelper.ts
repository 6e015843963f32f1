import { CmdCode } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildConst } from './GuildConst';
import { GuildListShowVO } from './GuildListShowVO';
import { GuildProxy } from './GuildProxy';

/** How a player comes into a guild. */
export class GuildJoinHelper {
  static getList() {
    const { guilds, appliedGuildIds } = GuildProxy.re;
    return guilds.map(guild => new GuildListShowVO(guild, appliedGuildIds.includes(guild.guildId)));
  }

  /** Applies, or takes the application back. */
  static async apply(guild: GuildListShowVO, { target }: ClickEvent) {
    if (!guild.isCanApply()) return;
    if (guild.isApplyGuildCD()) {
      const left = TimerUtils.leftTime(guild.getNextCanApplyTime());
      return UIHelper.showTips(StringUtil.format(GuildConst.GUILD_APPLY_CD_TIP, left));
    }
    if (guild.getApplicationState()) {
      BeMgr.it.bindCode(target, CmdCode.GuildCancelApply);
      return GuildProxy.re.sendGuildCancelApplyReqMsg(guild.getID());
    }
    BeMgr.it.bindCode(target, CmdCode.GuildApply);
    await GuildProxy.re.sendGuildApplyReqMsg(guild.getID());
    // Who was let in at once reads it from the guild itself.
    if (GlobalData.player.guildId <= 0) UIHelper.showTips(Language.z26);
  }

  static joinAny({ target }: ClickEvent) {
    UIHelper.showConfirmView(`${GuildConst.GUILD_RANDOM_JOIN_TIP}？`, () => {
      // The door may have opened while the question stood there.
      if (GlobalData.player.guildId > 0) return;
      BeMgr.it.bindCode(target, CmdCode.GuildApply);
      GuildProxy.re.sendGuildApplyReqMsg();
    });
  }
}
