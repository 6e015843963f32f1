import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { RedPacketProxy } from './RedPacketProxy';

export const PACKETS_TO_TAKE = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.Redpacket), 'info');

class RedPacketFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(RedPacketProxy.re.getMinCount() > 0, PACKETS_TO_TAKE);
    return false;
  }
}

/** There is a packet from which the player can still take a share. */
class RedPacketCtrl extends RPBaseCtrl {
  protected readonly fn = new RedPacketFn(this, eOpenRefId.Redpacket);
  protected readonly causes = [CmdCode.RedPacketList, CmdCode.RedPacketSendBc, CmdCode.RedPacketTakeReward];
}

export const redPacketCtrl = new RedPacketCtrl();
