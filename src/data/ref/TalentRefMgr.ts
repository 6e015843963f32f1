import { refMgr } from './RefMgr';

/** The people who can be won as partners. */
export const TalentRefMgr = refMgr('TalentRef', ({ by, rows }) => {
  const getTalentRefById = by('refId');
  return {
    getTalentRefById,
    getAllRefs: () => rows,
    /** The talent and the group of his rows in the star table. */
    getStarRefByTalentId: (refId: number): [number, number] => [refId, getTalentRefById(refId)?.starLvId ?? 0],
  };
});
