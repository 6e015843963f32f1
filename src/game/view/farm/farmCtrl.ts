/*
 * Decides which badges of the farm are lit, from the lands and seeds that the client holds.
 * `FarmCtrl` names the messages after which this may change, and `FarmFn` sets the paths below the
 * farm's root.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FarmProxy } from './FarmProxy';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { FarmUnlockRefMgr } from './FarmUnlockRefMgr';

class FarmFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { re } = FarmProxy;
    const { ripeTime, hasEmptyLand } = FarmUnlockRefMgr.it;
    // `ripeTime` is a moment, not a yes or no, and Infinity when nothing grows. The badge can thus
    // light up later without a new message.
    this.toggle(this.owner.isUse(eOpenRefId.FarmAuto) && ripeTime, re.getRewardRPPath());
    // A path of its own below the root, so that ripe crops show on the farm even while `FarmAuto`
    // is closed and the harvest button stays dark.
    this.toggle(ripeTime, RPPathMgr.p2(re.getRPPath(), RPPathMgr.None));
    this.toggle(hasEmptyLand && FarmSeedRefMgr.it.hasSeed, re.getPlantRPPath());
    return true;
  }
}

/** Badges of the farm: something is ripe, or seeds and a land wait for each other. */
class FarmCtrl extends RPBaseCtrl {
  protected readonly fn = new FarmFn(this, eOpenRefId.farm);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.FarmInfo,
    CmdCode.FarmPlantTree,
    CmdCode.FarmUseFood,
    CmdCode.FarmHarvest,
    CmdCode.FarmUnlockIndex,
  ];

  checkFarmRp() {
    this.fn.checkByUI(true);
  }
}

export const farmCtrl = new FarmCtrl();
