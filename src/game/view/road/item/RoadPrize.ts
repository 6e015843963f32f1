import { net } from '@gen/net';
import { RoadPrizeUI } from '@gen/ui/road/item/RoadPrizeUI';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { Road } from '../Road';
import type { Prize, Stop } from '../stops';

const { Achieved, Finished } = net.TaskState;

/** A reward under its awning. */
export class RoadPrize extends RoadPrizeUI {
  setData(prize: Prize | undefined, stop: Stop, road: Road) {
    this.visible = !!prize;
    if (!prize) return;
    const { reward, state, isLocked } = prize;
    const { item, imgAwning, imgLock, imgTaken } = this;
    const isForNow = state === Achieved || (isLocked && stop.isReached);
    imgAwning.skin = prize === stop.paid ? 'road/paid' : 'road/free';
    item.setData(ownOf(reward));
    imgLock.visible = isLocked;
    imgTaken.visible = state === Finished;
    item.alpha = state === Finished ? 0.6 : 1;
    item.showTipsEnable = !isForNow;
    if (isForNow) UIHelper.bindClick(item, () => road.onTake(stop));
    RPMgr.setIcon(state === Achieved, item);
  }
}

/** Of two suits, hers and his, the one for the player's own figure. */
function ownOf(reward: string) {
  const [hers, his] = ItemUtils.design2itemList(reward);
  return (GlobalData.player.gender === net.CmdGenderEnum.MALE && his) || hers!;
}
