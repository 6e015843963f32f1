import { eAttributeType } from '@/data/constants';
import { attrShowValue } from '@/game/view/fight/FightAttributionVO';
import { starAttrs } from './zodiacRules';

const { operate, maxAtk, maxHp } = eAttributeType;

const ICONS: Readonly<Record<number, string>> = {
  [operate]: 'icon/money-bag',
  [maxAtk]: 'icon/crossed-swords',
  [maxHp]: 'icon/red-heart',
};

/** The attribute that a star raises; of a range, its upper end stands for both. */
const kindOf = (refId: number, pointId: number) =>
  starAttrs(refId, pointId, 1)
    .getNotEmptyAttributions()
    .find(({ attrRefId }) => attrRefId in ICONS)!;

export const kindIcon = (refId: number, pointId: number) => ICONS[kindOf(refId, pointId).attrRefId]!;

/** What it is called, and what it gives at a level. */
export function starGain(refId: number, pointId: number, level: number) {
  const { attrRefId, attrName } = kindOf(refId, pointId);
  const { attrNum } = starAttrs(refId, pointId, level).getAttrVOByType(attrRefId);
  return { attrName, value: `+${attrShowValue(attrRefId, attrNum)}` };
}
