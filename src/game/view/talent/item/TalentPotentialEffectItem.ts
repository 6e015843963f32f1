/*
 * Fills a row with an attribute's name and present value and, where the next point raises that
 * same attribute, the gain behind a plus sign.
 */
import { TalentPotentialEffectItemUI } from '@gen/ui/talent/item/TalentPotentialEffectItemUI';
import { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import type { AttributeVO } from '../../fight/FightAttributionVO';
import { FightUtil } from '../../fight/FightUtil';

const { crit, def, damageAdd, damageDel } = eAttributeType;
const nameOf = (type: eAttributeType) =>
  ({ [crit]: Language.t19, [def]: Language.t20, [damageAdd]: Language.t21, [damageDel]: Language.t22 })[type as number];

/** An attribute of the star maps, and what the next point adds to it. */
export class TalentPotentialEffectItem extends TalentPotentialEffectItemUI {
  setData([entry, add]: [entry: AttributeVO, add?: AttributeVO]) {
    const { attrRefId } = entry;
    this.lbName.text = `${nameOf(attrRefId) ?? entry.attrName}:`;
    this.lbValue.text = entry.getShowValue();
    this.lbAdd.text = '';
    // An `add` for another attribute, or none at all, leaves the gain blank.
    if (add?.attrRefId !== attrRefId) return;
    // A positive `tenThousand` goes before the flat number and becomes a fraction: 250 gives
    // 0.025.
    const more = add.tenThousand > 0 ? add.tenThousand / 10000 : add.attrNum;
    if (more > 0) this.lbAdd.text = ` +${FightUtil.getAttrShowValue(attrRefId, more)}`;
  }
}
