import { Language } from '@/data/Language';
import { RedpacketMgr } from '@/data/ref/RedpacketMgr';
import { joinChat } from '@/game/view/chat/chatShares';
import { openPacket } from './takePacket';

joinChat('packet', ([id, refId, blessing]) => {
  const row = RedpacketMgr.it.getRedPacketRefById(Number(refId));
  return (
    row && {
      title: blessing!,
      note: `${Language.m271}${row.count}`,
      kind: row.name,
      worth: `${row.diamondCount} 钻石`,
      skin: 'icon/red-envelope',
      label: '抢',
      open: () => openPacket(Number(id)),
    }
  );
});
