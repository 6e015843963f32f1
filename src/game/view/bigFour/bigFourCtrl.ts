/*
 * Lights the badges of the two kinds and of the tab above them. A kind is lit when its function is
 * in use and the player can pay for at least one of its people.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { BigFourRefMgr } from '@/data/ref/BigFourRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/**
 * The order counts: the index plus 1 is the kind asked of BigFourRefMgr, so bigFour is kind 1 and
 * bigFour1 kind 2.
 */
const KINDS = [eOpenRefId.bigFour, eOpenRefId.bigFour1];

class BigFourFn extends RPBaseFn {
  protected onCheck() {
    let isAnyLit = false;
    for (const [i, fnId] of KINDS.entries()) {
      const canPay = BigFourRefMgr.it.getAllRefs(i + 1).some(({ cost }) => ItemUtils.isCostEnough(cost));
      const isLit = this.owner.isUse(fnId) && canPay;
      // Toggled in both cases, so a badge also goes out once the tokens are spent.
      this.toggle(isLit, RPPathMgr.prePath(fnId));
      isAnyLit ||= isLit;
    }
    // The tab that leads to both.
    this.toggle(isAnyLit, RPPathMgr.prePath(eOpenRefId.bigFour2));
    return true;
  }
}

/** Badges of masters and beauties: enough tokens for one of them. */
class BigFourCtrl extends RPBaseCtrl {
  protected readonly fn = new BigFourFn(this, eOpenRefId.bigFour);
  protected readonly causes = [CmdCode.ItemBc];
}

export const bigFourCtrl = new BigFourCtrl();
