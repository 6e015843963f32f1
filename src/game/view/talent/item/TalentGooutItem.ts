/*
 * Fills a row for one bond from its table entry. Whether everybody in `condition` is here decides
 * the card and the status text with its colour; choosing a head opens that talent's view, also for
 * one whom the player lacks.
 */
import { TalentGooutItemUI } from '@gen/ui/talent/item/TalentGooutItemUI';
import { ColorConsts, TalentNameOrderColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { FettersSkillRefMgr } from '@/data/ref/FettersSkillRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { bondEffect, isBondActive } from '../bonds';
import { TalentDetailedView } from '../TalentDetailedView';

/** A bond among talents, and whether all whom it names are here. */
export class TalentGooutItem extends TalentGooutItemUI {
  setData(refId: number) {
    const skill = FettersSkillRefMgr.it.getFettersSkillRefById(refId)!;
    const isActive = isBondActive(skill);
    this.imgCard.skin = isActive ? 'card-hot' : 'card';
    this.lb1.text = skill.name;
    this.lbEffect.text = bondEffect(skill);
    // Set as HTML, so markup in the table's text takes effect instead of being shown as letters.
    this.lbDesc.innerHTML = skill.desc;
    this.listTalent.onSelect = (_, talentRefId) => ViewMgr.it.push(TalentDetailedView, talentRefId);
    this.listTalent.array = skill.condition;
    this.lbNames.text = skill.condition.map(id => TalentRefMgr.it.getTalentRefById(id)!.name).join(' ');
    this.lb2.text = isActive ? Language.Lang.j23 : Language.Lang.j24;
    this.lb2.color = isActive ? TalentNameOrderColor[1]! : ColorConsts.RED2;
  }
}
