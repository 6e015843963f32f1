import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { hasTargetReward } from './clothesTargets';

class ClothesTargetFn extends RPBaseFn {
  protected onCheck() {
    const path = RPPathMgr.p2(this.prePath(), RPPath.CLOTHES_TARGET);
    this.toggle(this.isUse() && hasTargetReward(), path);
    return true;
  }
}

/** A suit is complete whose reward waits. */
class ClothesTargetCtrl extends RPBaseCtrl {
  protected readonly fn = new ClothesTargetFn(this, eOpenRefId.clothesTarget);
  protected readonly causes = [CmdCode.TaskInfoList, CmdCode.TaskInfoVobc];
}

export const clothesTargetCtrl = new ClothesTargetCtrl();
