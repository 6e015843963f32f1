import { FarmLandItemUI } from '@gen/ui/farm/item/FarmLandItemUI';
import { GlobalData } from '@/data/GlobalData';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmProxy } from '../FarmProxy';
import { FarmUnlockRefMgr } from '../FarmUnlockRefMgr';
import { canUnlock } from '../farmRules';

/** Above the word that says what it is for, or in the middle. */
const [ABOVE, MIDDLE] = [18, 44];

/** One land of the player's farm, and what can be done there. */
export class FarmLandItem extends FarmLandItemUI {
  /** Its number, from 1 on. */
  index = 0;
  /** What was seen on it last. */
  seedRefId = 0;
  /** The crop needs nobody to ripen. */
  onRipe = () => {};

  draw(isChosen: boolean) {
    const land = FarmProxy.re.getLand(this.index);
    const row = FarmUnlockRefMgr.it.getFarmUnlockRefByIndex(this.index)!;
    const isEarned = canUnlock(row, GlobalData.player);
    const isReady = !land && !!FarmProxy.re.getLand(this.index - 1) && isEarned;
    this.seedRefId = land?.seedRefId ?? 0;
    this.patch.setData(land);
    this.imgChosen.visible = isChosen;
    this.imgPlus.visible = isReady || (!!land && !land.seedRefId);
    this.imgPlus.y = isReady ? ABOVE : MIDDLE;
    this.imgLock.visible = !land && !isReady;
    this.lbLock.visible = !land;
    this.lbLock.text = isReady ? '开垦' : isEarned ? '先开前一块' : `${row.level}级解锁`;
    this.boxTime.visible = !!land && land.harvestTime > TimerUtils.serverTime;
    if (this.boxTime.visible) this.lbTime.setData(land!.harvestTime, '{0}', this.onRipe);
  }
}
