import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GuildNameProxy } from './GuildNameProxy';

/** What the names of the guild's members begin with while they stand together; empty otherwise. */
export function guildPrefix() {
  const isMember = GlobalData.player.guildId > 0 && FuncOpenProxy.re.isOpen(eOpenRefId.guildName);
  return isMember ? GuildNameProxy.re.prefixName : '';
}
