// 红包

import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { joinChat } from '@/game/view/chat/chatShares';
import { RedPacketProxy } from './RedPacketProxy';
import { orderOf } from './redpacketRules';
import { openPacket } from './takePacket';

/** What a packet still offers to the player. */
function labelOf(uniqueId: number) {
  // The proxy may not know the packet; the label then falls back to 看看.
  const packet = RedPacketProxy.re.getPacket(uniqueId);
  const { playerId } = GlobalData.player;
  // `orderOf` is below 0 only while the packet is open and the player has no share of it. It
  // doesn't look at the giver, so his own packets are ruled out first.
  return packet && packet.playerInfo!.playerId !== playerId && orderOf(packet, playerId) < 0 ? '抢' : '看看';
}

// A refId without a row gives no card at all.
joinChat('packet', ([id, refId, blessing]) => {
  const row = RedpacketMgr.it.getRedPacketRefById(Number(refId));
  return (
    row && {
      title: blessing!,
      note: `${Language.m271}${row.count}`,
      kind: row.name,
      worth: `${row.diamondCount} 钻石`,
      skin: 'icon/red-envelope',
      label: labelOf(Number(id)),
      // Asks the server by id on the tap, so it doesn't depend on what the proxy knew when the
      // label was made.
      open: () => openPacket(Number(id)),
    }
  );
});
