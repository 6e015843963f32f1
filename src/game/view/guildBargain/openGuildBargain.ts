import { eOpenRefId } from '@/data/constants';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';

/** The peddlers, for who is grown up enough to bargain. */
export function openGuildBargain(event: ClickEvent) {
  if (!OpenMgr.it.checkTipsOpen(eOpenRefId.guildBargain, event)) return;
  return openView(async () => (await import('./LocalGuildBargainView')).LocalGuildBargainView);
}
