import { openView } from '@/game/view/common/openView';
import { GuildHelper } from '@/game/view/guild/GuildHelper';
import { wished } from '@/qj/util/wish';
import { GuildFeastProxy } from './GuildFeastProxy';

/** Who is in no guild looks for one first. */
export async function openGuildFeast() {
  const { isWanted } = wished();
  if (!GuildFeastProxy.re.getGuildFeastVO()) await GuildFeastProxy.re.sendGuildFeastInfoReq();
  if (!isWanted()) return;
  if (!GuildFeastProxy.re.getGuildFeastVO()) return GuildHelper.open();
  return openView(async () => (await import('./GuildFeastMain')).GuildFeastMain);
}
