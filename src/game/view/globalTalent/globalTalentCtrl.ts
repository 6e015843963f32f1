/*
 * Works out the badges for boxes, cities and the entry. openBoxes tells which rewards wait, and
 * the rows and box items use it as well, so a badge and a tap agree on what is open.
 * GlobalTalentFn first toggles the boxes, then the cities, and last the entry. Items show a badge
 * by taking their path from RPGlobalTalentPath, so the paths must be built there on both sides.
 */
import { CmdCode } from '@gen/net';
import { EnumRp, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, RPPath } from '@/data/constants';
import { GlobalTalentCityRefMgr, GlobalTalentLevelRefMgr, GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { GlobalTalentProxy } from './GlobalTalentProxy';

const entry = RPPathMgr.prePath(eOpenRefId.globalTalent);

export class RPGlobalTalentPath {
  /** Apart from the entry, which a city does not light. */
  static cityPathSingle(cityRefId: number) {
    return RPPathMgr.p3(RPPath.SINGLE, entry, cityRefId);
  }

  static boxPath(cityRefId: number, talentRefId: number, levelRefId: number) {
    return RPPathMgr.p4(entry, cityRefId, talentRefId, `boxPath${levelRefId}`);
  }
}

/** Boxes that a friendship has earned and nobody has opened. */
export function openBoxes(talentRefId: number) {
  // A person without a record has no open box. At level 3 with level 2 taken, the box of 3 stays
  // in and that of 4 stays out. The rows are those of the table and not copies, which matters
  // because callers look for them with includes.
  const talent = GlobalTalentProxy.re.getTalent(talentRefId);
  const boxes = GlobalTalentLevelRefMgr.it.getBoxesOf(talentRefId);
  return boxes.filter(({ refId }) => talent && talent.levelVO!.level >= refId && !talent.rewardLevels.includes(refId));
}

class GlobalTalentFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    // Comes before the loop, which needs to know the cities that have a box to open.
    const marked = this.checkBoxes();
    const postcards = ItemUtils.getResItemNum(Item.POSTCARD);
    let isAnybodyFree = false;
    for (const { refId } of GlobalTalentCityRefMgr.it.getRefs()) {
      const people = GlobalTalentRefMgr.it.getGlobalTalentRefByCity(refId);
      const isFree = people.some(({ talentRefId }) => canVisit(talentRefId));
      isAnybodyFree ||= isFree;
      // A box is enough to light a city. A person with visits left counts only with at least one
      // postcard.
      this.toggle(marked.has(refId) || (isFree && postcards > 0), RPGlobalTalentPath.cityPathSingle(refId));
    }
    // Boxes play no part in this toggle, and the postcards are measured against
    // EnumRp.GlobalTalent instead of 0. So a city can be lit while this condition is false.
    this.toggle(isAnybodyFree && RpRefMgr.it.greaterEqual(postcards, EnumRp.GlobalTalent), this.prePath());
    return true;
  }

  /** Gives the cities where there is one to open. */
  private checkBoxes() {
    const marked = new Set<number>();
    for (const { refId } of GlobalTalentProxy.re.getTalentList()) {
      const city = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)?.cityRefId ?? 0;
      // Skips people who are missing from the table or have no city, as there is no path for them.
      if (city <= 0) continue;
      const open = openBoxes(refId);
      // Goes through the closed boxes too, so that one just claimed is toggled off again.
      for (const box of GlobalTalentLevelRefMgr.it.getBoxesOf(refId)) {
        this.toggle(open.includes(box), RPGlobalTalentPath.boxPath(city, refId, box.refId));
      }
      if (open.length) marked.add(city);
    }
    return marked;
  }
}

/**
 * Without a record there are no visits, so such a person lights nothing.
 */
const canVisit = (talentRefId: number) => (GlobalTalentProxy.re.getTalent(talentRefId)?.giftVO?.giftCount ?? 0) > 0;

/** Badges of the other cities: boxes of friendship, and postcards for people who have time. */
class GlobalTalentCtrl extends RPBaseCtrl {
  protected readonly fn = new GlobalTalentFn(this, eOpenRefId.globalTalent);
  /**
   * The commands that touch what onCheck reads: postcards, visits, levels and boxes taken.
   */
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.GlobalTalentList,
    CmdCode.GlobalTalentUnlockBc,
    CmdCode.GlobalTalentGift,
    CmdCode.GlobalTalentBuyGiftStrength,
    CmdCode.GlobalTalentLevelReward,
    CmdCode.GlobalTalentCityLevelUpBc,
  ];
}

export const globalTalentCtrl = new GlobalTalentCtrl();
