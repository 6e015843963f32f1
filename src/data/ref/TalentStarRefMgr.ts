import { refMgr } from './RefMgr';
import { TalentRefMgr } from './TalentRefMgr';

/** The steps of further study (进修), by the group that a talent belongs to. */
export const TalentStarRefMgr = refMgr('TalentStarRef', ({ by, rows }) => {
  const getStarRef = by('refId', 'lv');
  return {
    getTalentStarRefById(talentRefId: number, star: number, stage = 0) {
      const [, group] = TalentRefMgr.it.getStarRefByTalentId(talentRefId);
      return rows.find(row => row.refId === group && row.star === star && row.stage === stage);
    },
    getTalentStarRef2ById: (talentRefId: number, lv: number) =>
      getStarRef(TalentRefMgr.it.getTalentRefById(talentRefId)?.starLvId ?? 0, lv),
  };
});
