/*
 * Sets up two scenes for the workbench: the diamond view after some GM commands, and an order for
 * product 2, which has to be in the product table.
 */
import { net } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Samples } from '@/workbench/play';
import { RechargeProxy } from './RechargeProxy';

export const samples: Samples = {
  async diamonds(gm) {
    await gm('level', 60);
    await gm('pay', 3);
    await UIHelper.showRechargeDiamondView();
  },
  till: () =>
    RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(2)!, net.CmdPayType.Diamond),
};
