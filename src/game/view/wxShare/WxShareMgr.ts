import { net } from '@gen/net';
import { single } from '@/data/ref/RefMgr';

/** How far the player is with the tasks of sharing. */
export class WxShareMgr {
  static get it() {
    return single(WxShareMgr);
  }

  tasks: net.CmdShareTaskVO[] = [];

  getShareTaskVO(refId: number) {
    return this.tasks.find(task => task.refId === refId);
  }

  get hasReward() {
    return this.tasks.some(({ state }) => state === net.TaskState.Achieved);
  }
}
