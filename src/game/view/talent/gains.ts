/*
 * Turns a talent's attributes into display text and compares them with what they would be after a
 * growth step. `gainsOf` puts power first, then the attributes of `SHOWN` in their order.
 */
import { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import type { FightAttributionVO } from '../fight/FightAttributionVO';
import { FightUtil } from '../fight/FightUtil';
import type { Growth } from './TalentAttrUtil';

export interface Gain {
  name: string;
  now: string;
  more: string;
}

const { operate, maxAtk, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
const SHOWN = [operate, maxAtk, maxHp, crit, def, damageAdd, damageDel];

/**
 * Takes the non-digits at the end: "12.5%" gives "%". A figure that ends in a digit gives an empty
 * match, not null, so the index is sound.
 */
const unitOf = (figure: string) => figure.match(/\D*$/)![0];

/** An attribute as one figure; ranges as both ends, with their unit once. */
export function attrText(total: FightAttributionVO, type: eAttributeType) {
  const attr = total.getAttrVOByType(type);
  if (!attr.minRefId) return attr.getShowValue();
  const [low, high] = [total.getAttrVOByType(attr.minRefId).getShowValue(), attr.getShowValue()];
  const unit = unitOf(high);
  // "5%" and "8%" become "5-8%", but with unlike units, as in "900" and "1.2K", the low end keeps
  // its own: "900-1.2K".
  return `${unitOf(low) === unit ? low.slice(0, low.length - unit.length) : low}-${high}`;
}

/** What a talent is worth now, and what a step of growth would add. Only what the step changes is told; without one, all. */
export function gainsOf(talentRefId: number, changed?: Partial<Growth>): Gain[] {
  const now = FightUtil.getTalentAttrs(talentRefId);
  const then = FightUtil.getFiguresIf(talentRefId, changed ?? {});
  const added = (text: string) => (changed ? `+${text}` : '');
  const power = FightUtil.getTalentPower(talentRefId);
  const gains = SHOWN.flatMap(type => {
    const [old, next] = [now, then.total].map(total => total.getAttrVOByType(type));
    // Rests on the order of the enum: types from `crit` on are compared by `tenThousand`, so 1500
    // to 1800 is a gain of 0.03; those before it by `attrNum`.
    const isShare = type >= crit;
    const more = isShare ? (next!.tenThousand - old!.tenThousand) / 10000 : next!.attrNum - old!.attrNum;
    if (changed && more <= 0) return [];
    return { name: old!.attrName, now: old!.getShowValue(), more: added(FightUtil.getAttrShowValue(type, more)) };
  });
  return [
    { name: Language.p411, now: MathUtil.brief(power), more: added(MathUtil.brief(then.power - power)) },
    ...gains,
  ];
}
