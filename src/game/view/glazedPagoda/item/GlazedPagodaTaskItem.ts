/*
 * Draws one task row from two sources: the goal brings the fixed text, target and reward, and the
 * proxy brings the player's progress and state. Just one of the two buttons is seen: the one that
 * leads to the task while it is accepted, the one that takes the reward in any other state. A
 * claim waits for the server's reply and then shows what it brought.
 */
import { CmdCode, net } from '@gen/net';
import { GlazedPagodaTaskItemUI } from '@gen/ui/glazedPagoda/item/GlazedPagodaTaskItemUI';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { toGo } from '@/game/view/common/leadTo';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import type { TaskRef } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GlazedPagodaProxy } from '../GlazedPagodaProxy';

const { Accepted, Achieved } = net.TaskState;

/** A task that brings sachets. */
export class GlazedPagodaTaskItem extends GlazedPagodaTaskItemUI {
  setData({ activityId, ref }: Goal<TaskRef>) {
    const { refId, desc, targetValue, reward, targetLocation } = ref;
    const { re } = GlazedPagodaProxy;
    const { imgCard, lblName, lblGauge, barGauge, listReward, btnGo, btnTake } = this;
    const progress = re.getTaskGuage(refId);
    const state = re.getTaskState(refId);
    const isTaken = re.isTakeTaskReward(refId);
    const way = Number(targetLocation);
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    lblName.text = desc;
    lblGauge.text = `${progress}/${targetValue}`;
    barGauge.value = progress / targetValue;
    barGauge.fillSkin = state === Accepted ? 'bar-yellow' : 'bar-green';
    listReward.array = ItemUtils.design2itemList(reward);
    // Taken is asked first, so a claimed card goes dark even if its state still says Achieved.
    imgCard.skin = isTaken ? 'card-off' : state === Achieved ? 'card-hot' : 'card';
    btnGo.visible = state === Accepted;
    // Three cases: with the activity going and a way above 0 the button looks as toGo() says; with
    // the activity not going it is grey but enabled, and a tap gives a tip; with a way of 0 or
    // less while it is going it is grey and disabled.
    Object.assign(btnGo, isGoing && way > 0 ? toGo(way) : { skin: 'btn-grey', label: Language.p905 });
    btnGo.disabled = isGoing && way <= 0;
    btnGo.onClick(event => {
      if (!isGoing) UIHelper.showTips(Language.p181);
      else GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
    });
    btnTake.visible = !btnGo.visible;
    btnTake.disabled = isTaken;
    btnTake.skin = isTaken ? 'btn-grey' : 'btn-green';
    btnTake.label = isTaken ? Language.p201 : Language.p343;
    btnTake.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.GlazedPagodaTakeTaskReward);
      showReward((await re.sendTakeTask(refId)).reward);
    });
    RPMgr.setIcon(state === Achieved, btnTake);
  }
}
