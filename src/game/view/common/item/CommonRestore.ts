/*
 * Counts down to the next attempt of one kind, and asks VipProxy for the time again at each notice
 * about attempts. It listens from its construction until `destroy`, even before `setData` has
 * named a kind.
 */
import { CmdCode } from '@gen/net';
import { CommonRestoreUI } from '@gen/ui/common/CommonRestoreUI';
import { Language } from '@/data/Language';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { EventCenter } from '@/qj/facade/EventCenter';

const CHANGES = [
  CmdCode.VipModuleChallengeCountList,
  CmdCode.VipModuleChallengeCountBc,
  CmdCode.VipBuyModuleChallengeCount,
];

/** When the next attempt of a kind comes back; nothing while all are there. */
export class CommonRestore extends CommonRestoreUI {
  private itemRefId = 0;

  constructor() {
    super();
    for (const code of CHANGES) EventCenter.ED.on(code, this, this.draw);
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
    // Must name the same codes, owner and method as the constructor, or the listeners would
    // outlive the node.
    for (const code of CHANGES) EventCenter.ED.off(code, this, this.draw);
    super.destroy();
  }
}
