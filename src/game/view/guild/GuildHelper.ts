import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import type { GuildMemberVO } from './GuildMemberVO';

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

  /** Who is in no guild looks for one first. */
  static openConstruction() {
    return GlobalData.player.guildId > 0
      ? openView(async () => (await import('./GuildBuildDialog')).GuildBuildDialog)
      : GuildHelper.open();
  }

  static openGuildAppointDialog(member: GuildMemberVO) {
    return openView(async () => (await import('./GuildAppointDialog')).GuildAppointDialog, member);
  }
}
