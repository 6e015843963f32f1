/*
 * Turns each bond's `condition` into talent ids once, and answers every lookup from those parsed
 * copies.
 */
import { refMgr } from './RefMgr';

/** Bonds among talents. */
export const FettersSkillRefMgr = refMgr('FettersSkillRef', ({ rows }) => {
  // "3#5" becomes [3, 5]. Empty parts go first, since `Number` would make them talent 0.
  const skills = rows.map(row => ({ ...row, condition: row.condition.split('#').filter(Boolean).map(Number) }));
  return {
    getFettersSkillRefById: (refId: number) => skills.find(skill => skill.refId === refId),
    getAllRefs: () => skills,
    getSkillsOfTalent: (talentRefId: number) => skills.filter(({ condition }) => condition.includes(talentRefId)),
  };
});
