import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** What a shop knows of somebody stationed in it. */
export interface Stationed {
  talentRefId: number;
  /** 经营, as it stands now. */
  operate: number;
  buildingSkill: number;
}

/** What he adds to the income of the shop he is stationed in, in ten-thousandths. It grows slower than he does. */
export function talentOperate({ talentRefId, operate }: Stationed) {
  const born = TalentRefMgr.it.getTalentRefById(talentRefId)!.operate;
  return Math.floor(born * Math.cbrt(operate / born));
}

/** Where he knows the trade, he adds half as much again, and more with his skill. */
export const talentSkill = (talent: Stationed, buildingRefId: number) =>
  TalentRefMgr.it.getTalentRefById(talent.talentRefId)!.trade === buildingRefId
    ? Math.floor(talentOperate(talent) * (0.5 + talent.buildingSkill / 100))
    : 0;
