import { eAttributeType } from '@/data/constants';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import {
  TalentAureoleRefMgr,
  TalentLevelRefMgr,
  TalentSkillTypeRefMgr,
  TalentTrainingRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { timesCell } from '@/data/timesCell';

// What the steps of a talent's growth cost and where they end, for the server and the screens.

/** By grade: the fragments that bring a talent, and those that a duplicate of him is worth. */
const FRAGMENTS_TO_JOIN = [0, 10, 20, 30, 50, 80];
const FRAGMENTS_OF_DUPLICATE = [0, 5, 6, 8, 10, 12];

const FRAGMENTS_FROM = 1000;
/** The item that a talent's fragments are. */
export const fragmentOf = (talentRefId: number) => talentRefId + FRAGMENTS_FROM;
export const talentOf = (fragmentRefId: number) => fragmentRefId - FRAGMENTS_FROM;

const orderOf = (talentRefId: number) => TalentRefMgr.it.getTalentRefById(talentRefId)!.order;
export const fragmentsToJoin = (talentRefId: number) => FRAGMENTS_TO_JOIN[orderOf(talentRefId)]!;
export const fragmentsOfDuplicate = (talentRefId: number) => FRAGMENTS_OF_DUPLICATE[orderOf(talentRefId)]!;

/** A talent's highest level, which grows with the player's. */
export const topLevelOf = (playerLevel: number) =>
  Math.min(PlayerLevelRefMgr.it.getPlayerLevelRefById(playerLevel)!.maxTalentLevel, TalentLevelRefMgr.it.topLevel);

/** From this star on he can raise his aptitude. */
export const PROFICIENCY_STAR = 5;

/** A lesson may fail; one with a tutor costs more and succeeds. Each failure makes the next try likelier to succeed. */
export const StudyType = { lesson: 1, tutor: 2 } as const;
export const TUTOR_TIMES = 3;
export const studyRate = (rate: number, failures: number) => Math.min(rate + 10 * failures, 100);

/** The stars that the step from this level takes. */
export const starForSkill = (skillType: number, level: number) =>
  Math.max(TalentSkillTypeRefMgr.it.getTypeRef(skillType)!.star, Math.floor(level / 10));
export const skillCost = (skillType: number, level: number) =>
  timesCell(TalentSkillTypeRefMgr.it.getTypeRef(skillType)!.cost, level + 1);

export const aureoleCost = (refId: number, level: number) =>
  timesCell(TalentAureoleRefMgr.it.getAureoleRef(refId)!.cost, level + 1);

const CAPS = {
  [eAttributeType.operate]: 'operate',
  [eAttributeType.minAtk]: 'atkLowerLimitMax',
  [eAttributeType.maxAtk]: 'atkUpperLimitMax',
  [eAttributeType.minHp]: 'hpLowerLimitMax',
  [eAttributeType.maxHp]: 'hpUpperLimitMax',
} as const;

/** How far an attribute can be trained at a talent's level; -1 where it cannot be trained. */
export function trainingCap(level: number, attr: number) {
  const column = CAPS[attr as keyof typeof CAPS];
  return column ? TalentTrainingRefMgr.it.getTrainingRef(level)[column] : -1;
}
