import { CmdCode } from '@gen/net';
import { CommonRestoreUI } from '@gen/ui/common/CommonRestoreUI';
import { Language } from '@/data/Language';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { EventCenter } from '@/qj/facade/EventCenter';

/** When the next attempt of a kind comes back; nothing while all are there. */
export class CommonRestore extends CommonRestoreUI {
  private itemRefId = 0;

  constructor() {
    super();
    EventCenter.ED.on(CmdCode.VipModuleChallengeCountList, this, this.draw);
  }

  setData(itemRefId: number) {
    this.itemRefId = itemRefId;
    this.draw();
  }

  private draw() {
    const end = VipProxy.re.getNextRestoreTime(this.itemRefId);
    this.visible = end > 0;
    if (end) this.lbTime.setData(end, Language.z38);
  }

  override destroy() {
    EventCenter.ED.off(CmdCode.VipModuleChallengeCountList, this, this.draw);
    super.destroy();
  }
}
