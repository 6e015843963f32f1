/*
 * Writes one source's attributes in a single line, leaving out those marked `isFilter`.
 */
import { TalentBookProItemUI } from '@gen/ui/talent/item/TalentBookProItemUI';
import { MathUtil } from '@/data/MathUtil';
import type { AttributeVO } from '../../fight/FightAttributionVO';
import type { AttrSource } from '../TalentAttrUtil';

/**
 * A part that is zero is falsy and drops out; `tenThousand` counts hundredths of a percent, so 250
 * reads "+2.5%".
 */
const text = ({ attrName, attrNum, tenThousand }: AttributeVO) =>
  [attrName, attrNum && `+${MathUtil.brief(attrNum)}`, tenThousand && `+${tenThousand / 100}%`]
    .filter(Boolean)
    .join(' ');

/** One source of attributes, and what it gives. */
export class TalentBookProItem extends TalentBookProItemUI {
  setData({ name, set }: AttrSource) {
    this.lbName.text = name;
    const shown = set.getNotEmptyAttributions().filter(({ isFilter }) => !isFilter);
    this.lbValue.text = shown.map(text).join('  ');
  }
}
