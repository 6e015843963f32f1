/*
 * Draws one talent as a candidate to wear a pet, with the pet he has now, if any. The caller says
 * whether he is the owner and what a click does; the row only picks the label and look of the
 * button.
 */
import { SelectTalentItemUI } from '@gen/ui/pet/item/SelectTalentItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import type { ClickEvent } from '@/qj/engine';
import { PetProxy } from '../PetProxy';

/** A talent who could wear a pet, and the one that he has. */
export class SelectTalentItem extends SelectTalentItemUI {
  show(talent: TalentInfoVO, isOwner: boolean, choose: (event: ClickEvent) => void) {
    const { ref, power, talentRefId } = talent;
    const pet = PetProxy.re.getPetInfoByTalentId(talentRefId);
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    this.lbPower.text = `${Language.p411} ${MathUtil.brief(power)}`;
    this.pet.visible = !!pet;
    if (pet) this.pet.setData(pet);
    // Must follow setData, which shows the heart for any pet that is worn.
    this.pet.hideOwned();
    // The owner can take the pet off. For others the label depends on whether they already wear
    // one that would be replaced.
    this.btnChoose.label = isOwner ? '卸下' : pet ? Language.p802 : '佩戴';
    this.btnChoose.skin = isOwner ? 'btn-white' : 'btn-yellow';
    UIHelper.bindClick(this.btnChoose, choose);
  }
}
