import { CmdCode, net } from '@gen/net';
import { NormalClothingTaskItemUI } from '@gen/ui/dynamicActivity/normalClothing/item/NormalClothingTaskItemUI';
import { Language } from '@/data/Language';
import { drawClaim } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingTaskVO } from '../NormalClothingVO';

const { Achieved } = net.TaskState;

/** A task of the activity. */
export class NormalClothingTaskItem extends NormalClothingTaskItemUI {
  setData(task: NormalClothingTaskVO) {
    const { activityId, desc, progress, targetValue, state, reward, targetLocation } = task;
    const isDone = progress >= targetValue;
    this.lbl1.text = desc;
    this.lbl2.text = `${progress}/${targetValue}`;
    this.pbTask.value = progress / targetValue;
    this.pbTask.fillSkin = isDone ? 'bar-green' : 'bar-yellow';
    this.listReward.array = ItemUtils.design2itemList(reward);
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    const toEarn = isGoing && targetLocation ? { skin: 'btn-blue', label: Language.Lang.l9 } : undefined;
    drawClaim({ card: this.imgCard, button: this.btnGo, stamp: this.imgClaimed }, state, toEarn);
    this.btnGo.onClick(event => this.go(task, event));
  }

  private async go({ activityId, ref, state, targetLocation }: NormalClothingTaskVO, event: ClickEvent) {
    if (state !== Achieved) {
      if (!DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) return UIHelper.showTips(Language.p181);
      if (targetLocation) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(targetLocation, 10), event);
      return;
    }
    BeMgr.it.bindCode(event.target, CmdCode.NormalClothingTakeTaskReward);
    const { reward } = await NormalClothingProxy.re.requestNormalClothingTakeTaskReward(activityId, ref.refId);
    showReward(reward);
  }
}
