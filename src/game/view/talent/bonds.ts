/*
 * Judges bonds by whom the player has. `missing` counts the ids in `condition` without talent
 * info; a bond is active at zero, and the same count orders the list, with `refId` settling ties.
 */
import { eAttributeType } from '@/data/constants';
import { FettersSkillRefMgr } from '@/data/ref/FettersSkillRefMgr';
import { FightAttributionVO } from '../fight/FightAttributionVO';
import { TalentProxy } from './TalentProxy';

export type Bond = ReturnType<typeof FettersSkillRefMgr.it.getAllRefs>[number];

const missing = ({ condition }: Bond) => condition.filter(id => !TalentProxy.re.getTalentInfoVO(id)).length;
export const isBondActive = (bond: Bond) => !missing(bond);

/** Those that work first, then those that want the fewest people. */
export const sortedBonds = (bonds = FettersSkillRefMgr.it.getAllRefs()) =>
  [...bonds].sort((a, b) => missing(a) - missing(b) || a.refId - b.refId);

/** "经营+8%"; what raises everything is called 势力. */
export function bondEffect({ effect }: Bond) {
  const entries = FightAttributionVO.parseByArr(effect).getNotEmptyAttributions();
  // `operate` with at least one more entry counts as everything, and the first entry's value then
  // speaks for all. `operate` alone keeps its own name.
  const isAll = entries.some(({ attrRefId }) => attrRefId === eAttributeType.operate) && entries.length > 1;
  const shown = isAll ? entries.slice(0, 1) : entries.filter(({ isFilter }) => !isFilter);
  return shown.map(entry => `${isAll ? '势力' : entry.attrName} +${entry.getShowValue()}`).join(' ');
}
