import { net } from '@gen/net';
import type { ShareTaskRef } from '@gen/refs';
import { WxFriendTaskItemUI } from '@gen/ui/wxShare/item/WxFriendTaskItemUI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { WxShareMgr } from '../WxShareMgr';
import { WxShareProxy } from '../WxShareProxy';

/** A task of sharing. */
export class WxFriendTaskItem extends WxFriendTaskItemUI {
  setData({ refId, desc, count, reward }: ShareTaskRef) {
    const task = WxShareMgr.it.getShareTaskVO(refId);
    const state = task?.state ?? net.TaskState.UnAccepted;
    const isAchieved = state === net.TaskState.Achieved;
    this.imgBg.skin = isAchieved ? 'card-hot' : state === net.TaskState.Finished ? 'card-off' : 'card';
    this.lblDesc.text = desc;
    this.lblProgress.text = `(${task?.count ?? 0}/${count})`;
    this.lblProgress.color = state >= net.TaskState.Achieved ? ColorConsts.GREEN10 : ColorConsts.RED8;
    this.lblProgress.x = this.lblDesc.x + this.lblDesc.width + 8;
    GameUtil.setList(this.list, ItemUtils.design2itemList(reward));
    this.imgReceive.visible = state === net.TaskState.Finished;
    this.btnReceive.visible = !this.imgReceive.visible;
    this.btnReceive.skin = isAchieved ? 'btn-green' : 'btn-grey';
    this.btnReceive.label = isAchieved ? Language.p200 : Language.p905;
    this.btnReceive.onClick(() => WxShareProxy.re.sendCmdShareTaskReward(refId));
  }
}
