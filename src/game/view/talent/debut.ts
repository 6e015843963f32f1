import { TalentDebutRefMgr } from '@/data/ref/TalentDebutRefMgr';

/** From this level on nobody waits for the story: the player knows his people by now. */
const KNOWS_ALL = 10;

/** Whether somebody steps forward to fight: a newcomer is helped by those whom he has met in the story. */
export const isIntroduced = (talentRefId: number, level: number, isTold: (groupId: number) => boolean) =>
  level >= KNOWS_ALL || isTold(TalentDebutRefMgr.it.getDebutRef(talentRefId)!.groupId);
