import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GUILD_PACKET, packetRef } from './redpacketRules';

/** A guild's packet needs a guild; who has none reads so. */
export function canHandOut(packet: net.CmdRedPacketVO, tip: string) {
  if (packetRef(packet).type !== GUILD_PACKET || GlobalData.player.guildId > 0) return true;
  UIHelper.showTips(tip);
  return false;
}
