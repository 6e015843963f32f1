import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

type Talent = { talentRefId: number };

/** His business strength: what he adds to the income of the shop he is stationed in, in ten-thousandths. */
export const talentOperate = ({ talentRefId }: Talent) => TalentRefMgr.it.getTalentRefById(talentRefId)?.operate ?? 0;

/** Where he knows the trade, he adds half as much again. */
export const talentSkill = (talent: Talent, buildingRefId: number) =>
  TalentRefMgr.it.getTalentRefById(talent.talentRefId)?.trade === buildingRefId ? talentOperate(talent) / 2 : 0;
