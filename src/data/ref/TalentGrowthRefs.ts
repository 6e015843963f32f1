import { refMgr } from './RefMgr';

/** What a talent's levels cost. */
export const TalentLevelRefMgr = refMgr('TalentLevelRef', ({ by, rows }) => {
  const getLevelRef = by('level');
  return {
    topLevel: rows.length,
    /** Coins for the way from one level to another. */
    getCost: (from: number, to: number) => getLevelRef(to)!.total - getLevelRef(from)!.total,
  };
});

/** How far training may go. */
export const TalentTrainingRefMgr = refMgr('TalentTrainingRef', ({ rows }) => ({
  /** The row that applies to a talent of this level. */
  getTrainingRef: (level: number) => rows.findLast(row => row.level <= level)!,
  /** The next level that allows more, if there is one. */
  getNextLevel: (level: number) => rows.find(row => row.level > level)?.level,
}));

/** The lessons of study (研读). */
export const TalentStudyRefMgr = refMgr('TalentStudyRef', ({ by, rows }) => ({
  getStudyRef: by('studyLevel'),
  topLevel: rows.at(-1)!.studyLevel,
}));

/** The star maps of potential (潜能), point by point. */
export const TalentPotentialRefMgr = refMgr('TalentPotentialRef', ({ by, rows }) => ({
  getPotentialRef: by('step'),
  getAllRefs: () => rows,
}));

export const TalentAureoleRefMgr = refMgr('TalentAureoleRef', ({ by, rows }) => ({
  getAureoleRef: by('refId'),
  getAllRefs: () => rows,
}));

/** Aptitude (资质) by proficiency level. */
export const TalentProficiencyRefMgr = refMgr('TalentProficiencyRef', ({ by, rows }) => ({
  getProficiencyRef: by('level'),
  topLevel: rows.at(-1)!.level,
}));

/** What each kind of skill does, and what the people of a trade call it. */
export const TalentSkillRefMgr = refMgr('TalentSkillRef', ({ by }) => ({ getSkillRef: by('trade', 'skillType') }));
export const TalentSkillTypeRefMgr = refMgr('TalentSkillTypeRef', ({ by, rows }) => ({
  getTypeRef: by('skillType'),
  getAllRefs: () => rows,
}));

/** The attribute that a training item raises. */
export const TalentTrainingItemRefMgr = refMgr('TalentTrainingItemRef', ({ by, rows }) => ({
  getItemRef: by('itemRefId'),
  getAllRefs: () => rows,
}));
