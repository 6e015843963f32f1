import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FarmProxy } from './FarmProxy';
import { FarmSeedRefMgr } from './FarmSeedRefMgr';
import { FarmUnlockRefMgr } from './FarmUnlockRefMgr';

class FarmFn extends RPBaseFn {
  private waiting?: ReturnType<typeof setTimeout>;

  onCheck() {
    this.rest();
    if (!this.isUse()) return false;
    const { re } = FarmProxy;
    const { canOnceReward, hasEmptyLand } = FarmUnlockRefMgr.it;
    this.toggle(canOnceReward && this.owner.isUse(eOpenRefId.FarmAuto), re.getRewardRPPath());
    this.toggle(canOnceReward, RPPathMgr.p2(re.getRPPath(), RPPathMgr.None));
    this.toggle(hasEmptyLand && FarmSeedRefMgr.it.hasSeed, re.getPlantRPPath());
    this.wait();
    return true;
  }

  /** Checks again at the moment at which the next crop is ripe. */
  private wait() {
    const now = TimerUtils.serverTime;
    const next = Math.min(...FarmProxy.re.lands.map(({ harvestTime }) => harvestTime).filter(time => time > now));
    if (Number.isFinite(next)) this.waiting = setTimeout(() => this.throttle(), next - now + 1);
  }

  rest() {
    clearTimeout(this.waiting);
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

  override stop() {
    super.stop();
    this.fn.rest();
  }

  checkFarmRp() {
    this.fn.onCheck();
  }
}

export const farmCtrl = new FarmCtrl();
