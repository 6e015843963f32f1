import { GlobalData } from '@/data/GlobalData';
import { openView } from '@/game/view/common/openView';
import { GuildHelper } from '@/game/view/guild/GuildHelper';

/** The walk of the guild by night; who is in no guild looks for one first. */
export const openGuildNight = () =>
  GlobalData.player.guildId > 0
    ? openView(async () => (await import('./GuildNoctivagantMainView')).GuildNoctivagantMainView)
    : GuildHelper.open();
