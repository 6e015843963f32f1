/*
 * Fills one row of a list of pets with owner, power and the difference to a given power.
 */
import { PetListItemUI } from '@gen/ui/pet/item/PetListItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import type { PetInfoVO } from '../PetInfoVO';
import { PetUtil } from '../PetUtil';

const GOOD = '#1EA009';
const BAD = '#EE423F';

/** A pet to choose for a talent, and how much better it is than the one that he wears. */
export class PetListItem extends PetListItemUI {
  setData(pet: PetInfoVO, compared?: number) {
    const { itemRefId, talentRefId, ref } = pet;
    const power = PetUtil.getPetPower(itemRefId, pet);
    const owner = TalentRefMgr.it.getTalentRefById(talentRefId)?.name;
    this.box.setData(pet);
    this.lbName.text = ref.name;
    this.lbName.color = GameUtil.getOrderColor(ref.order);
    this.lbOwner.text = owner ? `${owner}佩戴` : '';
    this.lbPower.text = `${Language.p411} ${MathUtil.brief(power)}`;
    // Without compared the difference is 0. With power 1200 against 1000 it is 200, shown as a
    // gain in green; 900 against 1000 gives a loss of 100 in red. At 0 the pet's temper stands
    // there instead, with no colour set.
    const more = power - (compared ?? power);
    this.lbMore.text = more ? `${more > 0 ? '提升' : '减少'} ${MathUtil.brief(Math.abs(more))}` : ref.temper;
    this.lbMore.color = more ? (more > 0 ? GOOD : BAD) : '';
  }
}
