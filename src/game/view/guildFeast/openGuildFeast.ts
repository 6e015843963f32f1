/*
 * Opens the feast's main view, or the guild's own entry if there is no feast even after asking the
 * server.
 */
import { openView } from '@/game/view/common/openView';
import { GuildHelper } from '@/game/view/guild/GuildHelper';
import { wished } from '@/qj/util/wish';
import { GuildFeastProxy } from './GuildFeastProxy';

/** Who is in no guild looks for one first. */
export async function openGuildFeast() {
  const { goOn } = wished();
  if (!GuildFeastProxy.re.getGuildFeastVO()) await GuildFeastProxy.re.sendGuildFeastInfoReq();
  // The feast is read again here, since the request may have brought it.
  return goOn(() =>
    GuildFeastProxy.re.getGuildFeastVO()
      ? openView(async () => (await import('./GuildFeastMain')).GuildFeastMain)
      : GuildHelper.open(),
  );
}
