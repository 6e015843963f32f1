/*
 * Draws the task page of the cyclicity activity and claims its rewards, one at a time or all
 * together. The list and the button's visibility both come from the proxy's info when draw runs.
 */
import { CmdCode, net } from '@gen/net';
import { CyclicityTaskViewUI } from '@gen/ui/cyclicityActivity/CyclicityTaskViewUI';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

const { CyclicityTask } = net.CmdCyclicityPage;
/** Few enough for one list. */
const TOGETHER = [{ label: '', note: '', has: () => true }];

/** What brings tickets. */
export class CyclicityTaskView extends CyclicityTaskViewUI {
  static readonly NAME = 'CyclicityTaskView';

  constructor() {
    super();
    // Sent without a refId, unlike the claim of a single row below.
    this.btnAll.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.CyclicityActivityTakeReward);
      showReward((await CyclicityActivityProxy.re.sendTakeReward(CyclicityTask)).reward);
    });
  }

  draw() {
    const { info } = CyclicityActivityProxy.re;
    const table = 'cyclicityActivityTaskRef';
    const ready = getGoals(info, table).filter(({ state }) => state === net.TaskState.Achieved);
    // With one reward ready, its own row is enough; from two on the button shows, and the list
    // ends 130 higher to leave it room.
    this.btnAll.visible = ready.length > 1;
    this.tasks.bottom = this.btnAll.visible ? 130 : 0;
    this.tasks.setData({
      ...{ info, table, groups: TOGETHER, code: CmdCode.CyclicityActivityTakeReward },
      claim: refId => CyclicityActivityProxy.re.sendTakeReward(CyclicityTask, refId),
    });
  }
}
