import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RedPacketProxy } from './RedPacketProxy';
import { GUILD_PACKET, packetRef } from './redpacketRules';

/** A guild's packet needs a guild; who has none reads so. */
export function canHandOut(packet: net.CmdRedPacketVO, tip: string) {
  if (packetRef(packet).type !== GUILD_PACKET || GlobalData.player.guildId > 0) return true;
  UIHelper.showTips(tip);
  return false;
}

/** Off it goes, to whoever is first. */
export async function handOut({ uniqueId }: net.CmdRedPacketVO) {
  await RedPacketProxy.re.sendRedPacketSend(uniqueId);
  UIHelper.showTips('红包发出去啦，街坊们都伸手了');
}
