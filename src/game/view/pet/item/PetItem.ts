/*
 * Fills the bag card of one pet from its PetInfoVO and the ref tables: picture, name, level out of
 * its maximum, owner, power and stars. It also ties the card to the pet's own red dot.
 */
import { PetBagItemUI } from '@gen/ui/pet/item/PetBagItemUI';
import { PetLvColor, PetNameColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { PetLevelRefMgr } from '@/data/ref/PetLevelRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import type { PetInfoVO } from '../PetInfoVO';
import { PetProxy } from '../PetProxy';
import { PetUtil } from '../PetUtil';

/** A pet in the bag, as a card. */
export class PetItem extends PetBagItemUI {
  show(pet: PetInfoVO, isChosen: boolean) {
    const { itemRefId, level, talentRefId, breakLevel, ref } = pet;
    // No talent is found for a pet that nobody wears; owner is then undefined, the label falls
    // back to lb35, and the mark for owned pets is hidden.
    const owner = TalentRefMgr.it.getTalentRefById(talentRefId)?.name;
    // The frames are numbered downwards as quality rises: order 3 gives 22 - 3 = 19, so
    // chm_img_19.png.
    this.imgQuality.skin = `ui/vehicle/chm_img_${22 - ref.order}.png`;
    PathUtil.getPetPath(itemRefId, this.imgPet);
    this.lbName.text = ref.name;
    this.lbName.color = PetNameColor[ref.order]!;
    this.lbName.strokeColor = PetLvColor[ref.order]!;
    this.lbLevel.text = StringUtil.format(Language.Lang.lb33, level, PetLevelRefMgr.it.getPetMaxLevel(itemRefId));
    this.lbLevel.color = PetLvColor[ref.order]!;
    this.lbOwner.text = StringUtil.format(Language.Lang.lb34, owner ?? Language.Lang.lb35);
    this.imgOwned.visible = !!owner;
    this.lbPower.text = `${Language.p411}:${MathUtil.brief(PetUtil.getPetPower(itemRefId, pet))}`;
    this.stars.show(breakLevel);
    this.imgCheck.visible = isChosen;
    // The path is built from uniqueId, so two pets of one kind have separate dots.
    RPMgr.setNode(this, PetProxy.re.getRPPathLotteryBagItem(pet.uniqueId));
  }
}
