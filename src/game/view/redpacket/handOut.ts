import type { net } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RedPacketProxy } from './RedPacketProxy';
import { fitsGuild } from './redpacketRules';

/** Who has no guild for the packet reads so. */
export function canHandOut(packet: net.CmdRedPacketVO, tip: string) {
  if (fitsGuild(packet)) return true;
  UIHelper.showTips(tip);
  return false;
}

/** Off it goes, to whoever is first. */
export async function handOut({ uniqueId }: net.CmdRedPacketVO) {
  await RedPacketProxy.re.sendRedPacketSend(uniqueId);
  UIHelper.showTips('红包发出去啦，街坊们都伸手了');
}
