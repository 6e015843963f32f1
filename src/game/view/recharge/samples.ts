import { net } from '@gen/net';
import type { Samples } from '@/workbench/play';
import { RechargeProxy } from './RechargeProxy';

export const samples: Samples = {
  till: () =>
    RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(2)!, net.CmdPayType.Diamond),
};
