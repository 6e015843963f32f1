/*
 * Fills one tile of a talent list with his pictures, name and power, and marks whether he can
 * still be picked. The marks come from two lists: the chosen ones in a field and the busy ones as
 * an argument.
 */
import { SuperFactoryDispatchItemUI } from '@gen/ui/superFactory/item/SuperFactoryDispatchItemUI';
import { TalentNameOrderColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';

/** A talent to choose from: whether he is chosen already, or busy. */
export class SuperFactoryDispatchItem extends SuperFactoryDispatchItemUI {
  /** Those who are chosen so far. */
  dispatchTalentRefId: readonly number[] = [];

  /**
   * dispatchTalentRefId is read here and not watched, so it has to be set before this call, and a
   * later change needs another call.
   */
  setData(talentRefId: number, busy: readonly number[] = [], isInBuilding = false, caption = '', power = 0) {
    const { ref } = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    PathUtil.getCharacterQualityBg(ref.order, this.imgQualityBg);
    PathUtil.getCharacterBottomQualityBg(ref.order, this.imgQualityBg2);
    PathUtil.getPaintingBgOfCfg(ref, this.imgCharacter);
    this.labName.text = ref.name;
    this.labName.color = TalentNameOrderColor[ref.order]!;
    this.lbDesc.text = caption || Language.y50;
    // A power of 0 counts as not given, and the talent's own power is reckoned instead.
    this.labManagementNum.text = MathUtil.brief(power || FightUtil.getTalentPower(talentRefId));
    const isBusy = busy.includes(talentRefId);
    this.boxReady.visible = this.dispatchTalentRefId.includes(talentRefId);
    this.boxProduction.visible = isBusy && !isInBuilding;
    this.boxBuilding.visible = isBusy && isInBuilding;
    this.imgLock.visible = this.boxReady.visible || isBusy;
  }
}
