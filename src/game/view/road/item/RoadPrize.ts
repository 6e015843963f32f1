/*
 * Draws one reward beside a stone of a road, and lets the lock drop when the same reward goes from
 * locked to unlocked between two draws. setData runs again at each redraw; lockedAt and isFalling
 * outlive the call, so that a cell can tell an unlocking from being handed another stop.
 */
import { net } from '@gen/net';
import { RoadPrizeUI } from '@gen/ui/road/item/RoadPrizeUI';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Ease, Tween } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { Road } from '../Road';
import type { Prize, Stop } from '../stops';

const { Achieved, Finished } = net.TaskState;
const FALL = 70;
const FALL_MS = 420;

/** A reward under its awning. */
export class RoadPrize extends RoadPrizeUI {
  /** The stone at which it was locked when it was drawn last. */
  private lockedAt = 0;
  private isFalling = false;

  setData(prize: Prize | undefined, stop: Stop, road: Road) {
    this.visible = !!prize;
    if (!prize) return;
    const { reward, state, isLocked } = prize;
    const { item, imgAwning, imgLock, imgTaken } = this;
    const isForNow = state === Achieved || (isLocked && stop.isReached);
    imgAwning.skin = prize === stop.paid ? 'road/paid' : 'road/free';
    item.setData(ownOf(reward));
    // Only a lock last drawn at this very stone falls. A cell that showed stone 4 locked and now
    // gets stone 5 unlocked compares 4 with 5 and starts no fall.
    if (!isLocked && this.lockedAt === stop.refId) this.unlock();
    else if (!this.isFalling) imgLock.visible = isLocked;
    this.lockedAt = isLocked ? stop.refId : 0;
    imgTaken.visible = state === Finished;
    item.alpha = state === Finished ? 0.6 : 1;
    item.showTipsEnable = !isForNow;
    if (isForNow) UIHelper.bindClick(item, () => road.onTake(stop));
    RPMgr.setIcon(state === Achieved, item);
  }

  /** The road was bought: the lock falls off. */
  private unlock() {
    const { imgLock } = this;
    const { y } = imgLock;
    this.isFalling = true;
    Tween.to(imgLock, { y: y + FALL, alpha: 0 }, FALL_MS, Ease.quadIn, () => {
      this.isFalling = false;
      // The fall has moved and faded the image, so place and alpha are put back. lockedAt is read
      // at the end of the fall, because the cell may have been given a locked reward meanwhile.
      Object.assign(imgLock, { y, alpha: 1, visible: this.lockedAt > 0 });
    });
  }
}

/** Of two suits, hers and his, the one for the player's own figure. */
function ownOf(reward: string) {
  const [hers, his] = ItemUtils.design2itemList(reward);
  return (GlobalData.player.gender === net.CmdGenderEnum.MALE && his) || hers!;
}
