/*
 * Writes one attribute as a name with a colon and a value, in a plain or a percent form that
 * PetUtil formats.
 */
import { PetBookAttrItemUI } from '@gen/ui/pet/item/PetBookAttrItemUI';
import { Language } from '@/data/Language';
import type { AttributeVO } from '@/game/view/fight/FightAttributionVO';
import { PetUtil } from '../PetUtil';

const SPREAD = ' '.repeat(9);
const GAP = 10;

type Data = [attr: AttributeVO, isPercent?: boolean, a?: unknown, b?: unknown, isSpread?: boolean, gap?: number];

/** One attribute: its name and its value. */
export class PetBookAttrItem extends PetBookAttrItemUI {
  setData([attr, isPercent = false, , , isSpread = false, gap = GAP]: Data) {
    let name = PetUtil.getPetAttrChineseName(attr.attrRefId);
    // Only a plain name of exactly two characters is spread, with nine spaces between them. This
    // precedes the percent suffix, which would change the length.
    if (isSpread && !isPercent && name.length === 2) name = name[0] + SPREAD + name[1];
    if (isPercent) name += Language.t38;
    this.lbName.text = `${name}:`;
    this.lbValue.text = PetUtil.getPetAttrShowStr(attr, isPercent);
    this.boxParts.space = gap;
  }
}
