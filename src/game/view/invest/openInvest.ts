import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';

/** The guild's pier, or what is sold there. It is for who belongs to a guild. */
export function openInvest(isShop = false) {
  if (!GlobalData.player.guildId) {
    UIHelper.showTips(Language.m186);
    return false;
  }
  if (isShop) openView(async () => (await import('./InvestShop')).InvestShop);
  else openView(async () => (await import('./InvestMain')).InvestMain);
  return true;
}
