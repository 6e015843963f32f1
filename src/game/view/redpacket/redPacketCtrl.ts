import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { RedPacketProxy } from './RedPacketProxy';

export const PACKETS_TO_TAKE = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.Redpacket), 'info');

/** There is a packet from which the player can still take a share. */
export const redPacketCtrl = new RPBadge(
  eOpenRefId.Redpacket,
  [CmdCode.RedPacketList, CmdCode.RedPacketSendBc, CmdCode.RedPacketTakeReward],
  () => RedPacketProxy.re.getMinCount() > 0,
  PACKETS_TO_TAKE,
);
