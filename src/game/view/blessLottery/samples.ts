/*
 * Opens the table and the results of the fortune sticks for the workbench. The three that draw use
 * questions 2, 1 and 3, because a question is answered once a day; the function has to be reached
 * before them.
 */
import { eOpenRefId } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { BlessLotteryProxy } from './BlessLotteryProxy';
import { BlessLotteryResultView } from './BlessLotteryResultView';
import { BlessLotteryView } from './BlessLotteryView';

export const samples: Samples = {
  async sticks(gm) {
    await gm('reach', eOpenRefId.blessLottery);
    return ViewMgr.it.push(BlessLotteryView);
  },
  async friendship() {
    await BlessLotteryProxy.re.sendDraw(2);
    return ViewMgr.it.push(BlessLotteryResultView, 2);
  },
  async wealth() {
    await BlessLotteryProxy.re.sendDraw(1);
    return ViewMgr.it.push(BlessLotteryResultView, 1);
  },
  async drawn() {
    await BlessLotteryProxy.re.sendDraw(3);
    return ViewMgr.it.push(BlessLotteryView);
  },
};
