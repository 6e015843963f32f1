import { eOpenRefId } from '@/data/constants';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';
import { RedPacketProxy } from './RedPacketProxy';

/** Shows what there is to take, or else what the player can hand out himself. */
export function openPackets(event: ClickEvent) {
  if (!OpenMgr.it.checkTipsOpen(eOpenRefId.Redpacket, event)) return;
  const { re } = RedPacketProxy;
  const tabIndex = !re.getMinCount() && re.canSend() ? 1 : 0;
  return wish(() => openView(async () => (await import('./RedpacketInfoDialog')).RedpacketInfoDialog, { tabIndex }));
}
