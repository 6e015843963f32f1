/*
 * Decides which talents carry a badge and for which kind of growth. `onCheck` turns each condition
 * into toggles on the paths of `RPTalentPath`: level, training and aureole go to at most three
 * talents each, while stars, proficiency and book go to whoever qualifies. The `lineUp` paths are
 * built here too, but `lineUpCtrl` toggles them.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import {
  TalentAureoleRefMgr,
  TalentLevelRefMgr,
  TalentProficiencyRefMgr,
  TalentTrainingItemRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ZodiacMgr } from '@/game/view/zodiac/ZodiacMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { TalentInfoVO } from './TalentInfoVO';
import { TalentProxy } from './TalentProxy';
import { aureoleCost, fragmentOf, fragmentsToJoin, PROFICIENCY_STAR, topLevelOf, trainingCap } from './talentGrowth';

/** One level more is always to be had; a badge promises a real step. */
const WORTH_LEVELS = 10;
const WORTH_TRAININGS = 10;

const WORTH_AUREOLES = 3;
/** Badges on all of them would guide nobody: it is the turn of those who are behind. */
const AT_ONCE = 3;
/**
 * The lowest levels win: if talents at 40, 12, 25 and 30 can all grow, the one at 40 gets no
 * badge. The sort works on the array that `filter` made, so the proxy's own order stays as it was.
 */
const behind = (canGrow: (talent: TalentInfoVO) => boolean) =>
  TalentProxy.re.talentInfoVOs
    .filter(canGrow)
    .sort((a, b) => a.level - b.level)
    .slice(0, AT_ONCE);

const { p2, prePath } = RPPathMgr;
const talentPath = (talentRefId: number) => p2(prePath(eOpenRefId.talent), talentRefId);
/**
 * A count of 0 gives false even with a full bag, so a step without a price lights no badge.
 */
const has = (itemRefId: number, count: number) => count > 0 && ItemUtils.getResItemNum(itemRefId) >= count;

/** Badges of one talent: all of them, and those of each way to grow; and his page in the book. */
export const RPTalentPath = {
  talent: talentPath,
  level: (talentRefId: number) => p2(talentPath(talentRefId), 'level'),
  star: (talentRefId: number) => p2(talentPath(talentRefId), 'star'),
  training: (talentRefId: number) => p2(talentPath(talentRefId), 'training'),
  aureole: (talentRefId: number) => p2(talentPath(talentRefId), 'aureole'),
  lineUp: (talentRefId: number) => p2(talentPath(talentRefId), 'lineUp'),
  proficiency: (talentRefId: number) => p2(talentPath(talentRefId), 'proficiency'),
  // Hangs under the book's own entry, not under the talent's path like the others.
  book: (talentRefId: number) => p2(prePath(eOpenRefId.talentBook), talentRefId),
};

/** Whoever fights is worth a reminder; the others grow when the player wants them to. */
function canLevelUp({ onBattle, level }: TalentInfoVO) {
  // All ten levels must be allowed and affordable at once: at level 25, the player's level has to
  // permit 35 and the money has to cover the whole way there.
  const target = level + WORTH_LEVELS;
  if (!onBattle || target > topLevelOf(GlobalData.player.level)) return false;
  return has(eCURRENCY_INITIAL_TYPE.DOLLAR, TalentLevelRefMgr.it.getCost(level, target));
}

/**
 * One kind of item has to be there ten times, and all ten have to fit under the cap. At 950 with 5
 * for each item, a cap of 1000 will do and 999 will not.
 */
const canTrain = (talent: TalentInfoVO) =>
  talent.onBattle &&
  TalentTrainingItemRefMgr.it
    .getAllRefs()
    .some(
      ({ itemRefId, attr, value }) =>
        has(itemRefId, WORTH_TRAININGS) &&
        talent.getValueOfAttr(attr) + value * WORTH_TRAININGS <= trainingCap(talent.level, attr),
    );

const canShine = (talent: TalentInfoVO) =>
  talent.onBattle &&
  TalentAureoleRefMgr.it.getAllRefs().some(({ refId, star, topLevel }) => {
    const level = talent.getAureoleLevel(refId);
    if (talent.star < star || level + WORTH_AUREOLES > topLevel) return false;
    // The price of the last of the three levels stands for all three: from level 4 it is the cost
    // at 6, times 3. Where prices rise with the level, that covers the whole way.
    const [cost] = ItemUtils.design2itemList(aureoleCost(refId, level + WORTH_AUREOLES - 1));
    return has(cost!.itemRefId, cost!.count * WORTH_AUREOLES);
  });

/**
 * The book can get one ahead of the stars: with 3 stars, level 3 may still rise and level 4 may
 * not.
 */
export const canRiseInBook = ({ bookLevel, star }: TalentInfoVO) => bookLevel <= star;

class TalentFn extends RPBaseFn {
  protected onCheck() {
    const isBookOpen = this.owner.isUse(eOpenRefId.talentBook);
    this.call(behind(canLevelUp), RPTalentPath.level);
    // A closed feature passes an empty list instead of skipping the call, so that badges lit
    // earlier go off.
    this.call(this.owner.isUse(eOpenRefId.talentTraining) ? behind(canTrain) : [], RPTalentPath.training);
    this.call(this.owner.isUse(eOpenRefId.talentAureole) ? behind(canShine) : [], RPTalentPath.aureole);
    // This goes through all talents in the table, not just those the player has. For one who is
    // not here yet, the book's badge means that there are fragments enough for him to join.
    for (const { refId } of TalentRefMgr.it.getAllRefs()) {
      const talent = TalentProxy.re.getTalentInfoVO(refId);
      if (talent) this.check(talent);
      const isReady = talent ? canRiseInBook(talent) : has(fragmentOf(refId), fragmentsToJoin(refId));
      this.toggle(isBookOpen && isReady, RPTalentPath.book(refId));
    }
    this.checkZodiac();
    return true;
  }

  /**
   * Kept apart so that `checkZodiacRedPoint` can refresh this badge without going through all the
   * talents.
   */
  checkZodiac() {
    this.toggle(this.owner.isUse(eOpenRefId.Zodiac) && ZodiacMgr.it.hasAnyReady, prePath(eOpenRefId.Zodiac));
  }

  private call(called: TalentInfoVO[], pathOf: (talentRefId: number) => string) {
    // Talents are compared by identity, so the lists must hold the very objects that the proxy
    // hands out.
    for (const talent of TalentProxy.re.talentInfoVOs) this.toggle(called.includes(talent), pathOf(talent.talentRefId));
  }

  private check(talent: TalentInfoVO) {
    const { talentRefId: refId, starRef, star, proficiencyLevel } = talent;
    const { cost } = TalentProficiencyRefMgr.it.getProficiencyRef(proficiencyLevel)!;
    // Stars and proficiency are paid with the same fragments, so one stock can light both badges
    // though it may not pay for both.
    this.toggle(has(fragmentOf(refId), starRef.cost), RPTalentPath.star(refId));
    this.toggle(star >= PROFICIENCY_STAR && has(fragmentOf(refId), cost), RPTalentPath.proficiency(refId));
  }
}

/** Badges of the talents and of their book. */
class TalentCtrl extends RPBaseCtrl {
  protected readonly fn = new TalentFn(this, eOpenRefId.talent);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.PlayerBc, NotifyName.FIGHT_ATTR_CHANGE];

  checkZodiacRedPoint() {
    this.fn.checkZodiac();
  }
}

export const talentCtrl = new TalentCtrl();
