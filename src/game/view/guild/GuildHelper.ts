import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';
import type { GuildMemberVO } from './GuildMemberVO';
import { GuildProxy } from './GuildProxy';
import { trialLevel } from './trial';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;

export const ROLE_NAMES = {
  [PRESIDENT]: Language.p52,
  [VICE_PRESIDENT]: Language.p62,
  [ELITE]: Language.p53,
  [MEMBER]: Language.p59,
};

/** The ways into the guild. */
export class GuildHelper {
  /** The player's guild, or those that he can join. */
  static open() {
    return GlobalData.player.guildId > 0
      ? openView(async () => (await import('./GuildMainView')).GuildMainView)
      : openView(async () => (await import('./GuildListDialog')).GuildListDialog);
  }

  /** Any guild, with its door open to whoever is in none. */
  static async openGuild(guildId: number) {
    const { baseInfo } = await GuildProxy.re.sendGuildDetailedInfoReqMsg(guildId);
    const args: [number, number, boolean] = [guildId, baseInfo!.power, true];
    return openView(async () => (await import('./GuildDetailedInfoDialog')).GuildDetailedInfoDialog, args);
  }

  /** Who is in no guild looks for one first. */
  static openConstruction() {
    return GlobalData.player.guildId > 0
      ? openView(async () => (await import('./GuildBuildDialog')).GuildBuildDialog)
      : GuildHelper.open();
  }

  /** The doors of the trial, once the guild is large enough for them. */
  static openTrial(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.guildTrial, event)) return;
    if ((GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0) < trialLevel()) {
      return UIHelper.showTips(`商会${trialLevel()}级开启，去工地敲几锤`);
    }
    return openView(async () => (await import('./GuildDungeonView')).GuildDungeonView);
  }

  static openGuildAppointDialog(member: GuildMemberVO) {
    return openView(async () => (await import('./GuildAppointDialog')).GuildAppointDialog, member);
  }
}
