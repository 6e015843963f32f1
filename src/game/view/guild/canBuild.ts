import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildMainShowVO } from './GuildMainShowVO';
import { GuildProxy } from './GuildProxy';

/** Whether the player may still build today; if not, he reads why. Who has begun goes on. */
export function canBuild() {
  const { guildInfoData } = GuildProxy.re;
  if (!guildInfoData) return false;
  const { isConstruct, constructPeopleNum } = guildInfoData;
  if (isConstruct || constructPeopleNum < new GuildMainShowVO(guildInfoData).limits.dailyGuildPeopleLimit) return true;
  UIHelper.showTips(Language.p443);
  return false;
}
