import { FightUtil } from '@/game/view/fight/FightUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { GUARDS } from './stallRules';

/** Six slots hold talents' ids; an empty one holds 0 or less, each another number. */
const filled = (talentRefIds: readonly number[]) => [
  ...talentRefIds,
  ...Array.from({ length: GUARDS - talentRefIds.length }, (_, i) => 0 - i),
];

export const emptySlots = () => filled([]);

/** The chosen first, then the empty ones. */
export const sorted = (slots: readonly number[]) => [...slots].sort((a, b) => b - a);

/** The strongest who are free. */
export function strongestSlots() {
  const free = TalentProxy.re.talentInfoVOs.filter(({ talentRefId }) => !dutyOf(talentRefId));
  const best = free.sort((a, b) => b.power - a.power).slice(0, GUARDS);
  return filled(best.map(({ talentRefId }) => talentRefId));
}

export const chosenOf = (slots: readonly number[]) => slots.filter(id => id > 0);
export const powerOf = (slots: readonly number[]) =>
  chosenOf(slots).reduce((sum, id) => sum + FightUtil.getTalentPower(id), 0);
