/*
 * Decides which badges the manor shows. One check reads the state of the player from ManorProxy
 * and switches four paths on or off; the controller at the end pairs this check with the commands
 * that are its causes.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ManorProxy } from './ManorProxy';

const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.manor), part);
export const RPManorPath = {
  manage: path('manage'),
  book: path('book'),
  reward: path('book/reward'),
  suit: path('book/suit'),
  area: path('area'),
};

class ManorFn extends RPBaseFn {
  protected onCheck() {
    // While the manor is not in use, each path is still toggled, with false, so that no earlier
    // badge stays lit.
    const open = this.isUse();
    this.toggle(open && hasNewFurniture(), RPManorPath.manage, { skinType: eRpSkinType.newType });
    this.toggle(open && hasReward(false), RPManorPath.reward);
    this.toggle(open && hasReward(true), RPManorPath.suit);
    this.toggle(open && canUnlockArea(), RPManorPath.area);
    return true;
  }
}

const hasNewFurniture = () => ManorTypeRefMgr.it.getRefs().some(({ id }) => ManorProxy.re.checkTypeHasNewFurniture(id));

/** Something of the furniture book can be claimed: for a suit, or for a number of kinds. */
const hasReward = (forSuit: boolean) =>
  ManorRewardRefMgr.it.getRefs().some(({ refId, suitId, count }) => {
    // A suitId of 0 marks a reward for a number of kinds, any other one for a suit: suitId 3
    // passes only when forSuit is true. Reaching the count exactly is enough.
    const earned = !!suitId === forSuit && ManorProxy.re.countCollected(suitId) >= count;
    return earned && !ManorProxy.re.hasReward(refId);
  });

/**
 * One and the same area must be locked, within the reached prosperity and affordable.
 */
const canUnlockArea = () => {
  const { areaIds, prosperity } = ManorProxy.re;
  return ManorAreaRefMgr.it
    .getRefs()
    .some(area => !areaIds.includes(area.id) && prosperity >= area.prosperity && ItemUtils.isCostEnough(area.cost));
};

/** Badges of the manor: furniture not looked at, rewards of the book, an area to unlock. */
class ManorCtrl extends RPBaseCtrl {
  protected readonly fn = new ManorFn(this, eOpenRefId.manor);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PlayerAppendInfoSave,
    CmdCode.ManorPlace,
    CmdCode.ManorTakeBack,
    CmdCode.ManorArrange,
    CmdCode.ManorUnlockArea,
    CmdCode.ManorTakeReward,
  ];
}

/**
 * Created last, because the check calls constants that are set further down than its class.
 */
export const manorCtrl = new ManorCtrl();
