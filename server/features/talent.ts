import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eUSE_TYPE } from '@/data/constants';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import {
  TalentAureoleRefMgr,
  TalentLevelRefMgr,
  TalentPotentialRefMgr,
  TalentProficiencyRefMgr,
  TalentSkillTypeRefMgr,
  TalentStudyRefMgr,
  TalentTrainingItemRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { type Growth, TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import {
  aureoleCost,
  fragmentOf,
  fragmentsOfDuplicate,
  fragmentsToJoin,
  PROFICIENCY_STAR,
  StudyType,
  skillCost,
  starForSkill,
  studyRate,
  TUTOR_TIMES,
  topLevelOf,
  trainingCap,
} from '@/game/view/talent/talentGrowth';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { type Goods, timesCell, toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { reach, tally } from '../stats';
import { onUse } from './item';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

const newTalent: Growth & { onBattle: boolean; spent: Record<number, number> } = {
  level: 1,
  starRefId: 0,
  studyInfo: { studyLevel: 0, studyStep: 0, studyStepFailure: 0 },
  trainingInfo: [],
  skillInfos: [],
  aureoles: [],
  potentialStep: 0,
  proficiencyLevel: 0,
  bookLevel: 0,
  onBattle: false,
  /** What a rebuild gives back. */
  spent: {},
};
type Talent = typeof newTalent;

const state = {
  talents: recordOf(newTalent),
};

export type TalentState = typeof state;
/** Where his talents are stationed is known to the shops. */
type Patron = Player & TalentState & { industries: Record<number, { talents: number[] }> };

const starOf = (talentRefId: number, { starRefId }: Talent) =>
  TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId)!;

function describe(one: Player, talentRefId: number): net.ICmdTalentInfo {
  const player = one as Patron;
  const { spent, ...talent } = player.talents[talentRefId]!;
  const shop = Object.entries(player.industries).find(([, { talents }]) => talents.includes(talentRefId));
  return {
    talentRefId,
    ...talent,
    star: starOf(talentRefId, player.talents[talentRefId]!).star,
    qualification: TalentAttrUtil.getQualification({ talentRefId, ...talent }),
    buildingRefId: Number(shop?.[0] ?? 0),
    carUniqueId: 0,
    assistantUniqueId: 0,
    spent: Object.entries(spent).flatMap(([id, count]) => toItems([Number(id), count])),
  };
}

const lineUp = ({ talents }: TalentState) => Object.values(talents).filter(({ onBattle }) => onBattle);
const places = ({ level }: Player) => PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!.maxTalentNum;

/** A talent enters the player's service. Who is there already brings fragments. Gives what the player gets. */
export function joinTalent(one: Player, refId: number): net.ICmdItemVO[] {
  const player = one as Patron;
  if (player.talents[refId]) return player.grant(fragmentOf(refId), fragmentsOfDuplicate(refId));
  player.talents[refId] = { ...structuredClone(newTalent), onBattle: lineUp(player).length < places(player) };
  tally(player, 'talentsJoined');
  player.push(CmdCode.TalentActiveBc, { newTalent: describe(player, refId) });
  return toItems([refId, 1]);
}

const talentOf = ({ talents }: TalentState, refId: number) => talents[refId] ?? refuse(ResultCode.talentMissing);

/** Pays for what a rebuild undoes. */
function invest(player: Player, talent: Talent, ...cost: Goods) {
  player.pay(...cost);
  for (const { itemRefId, count } of toItems(cost)) talent.spent[itemRefId] = (talent.spent[itemRefId] ?? 0) + count;
}

onUse(eUSE_TYPE.training, (one, { refId }, count, extParams) => {
  const player = one as Patron;
  const talentRefId = Number(extParams);
  const talent = talentOf(player, talentRefId);
  const { attr, value } = TalentTrainingItemRefMgr.it.getItemRef(refId)!;
  const cap = trainingCap(talent.level, attr);
  const { trainingInfo } = talent;
  const trained = trainingInfo.find(info => info.attr === attr) ?? { attr, value: 0 };
  // The last of them must still be of use.
  if (trained.value + value * (count - 1) >= cap) refuse(ResultCode.trainingFull);
  trained.value = Math.min(trained.value + value * count, cap);
  if (!trainingInfo.includes(trained)) trainingInfo.push(trained);
  talent.spent[refId] = (talent.spent[refId] ?? 0) + count;
  tally(player, 'talentTrainings', count);
  player.push(CmdCode.TalentTrainingUpdateBc, {
    talentRefId,
    trainingInfo,
    spent: describe(player, talentRefId).spent,
  });
  return [];
});

export const talent = feature(state, {
  TalentList(player) {
    // Whoever served before there were battles takes his place now.
    if (!lineUp(player).length) {
      for (const talent of Object.values(player.talents).slice(-places(player))) talent.onBattle = true;
    }
    return { talentInfo: Object.keys(player.talents).map(id => describe(player, Number(id))) };
  },

  TalentActive(player, { talentRefId }) {
    if (!TalentRefMgr.it.getTalentRefById(talentRefId) || player.talents[talentRefId]) refuse(ResultCode.badRequest);
    player.pay(fragmentOf(talentRefId), fragmentsToJoin(talentRefId));
    joinTalent(player, talentRefId);
  },

  TalentOnBattle(player, { talentRefId, onBattle }) {
    const talent = talentOf(player, talentRefId);
    if (talent.onBattle !== onBattle) {
      const { length } = lineUp(player);
      if (onBattle && length >= places(player)) refuse(ResultCode.lineUpFull);
      if (!onBattle && length === 1) refuse(ResultCode.lineUpLast);
    }
    talent.onBattle = onBattle;
    return { talent: describe(player, talentRefId) };
  },

  TalentLevelUp(player, { talentRefId, targetLevel }) {
    const talent = talentOf(player, talentRefId);
    if (targetLevel <= talent.level) refuse(ResultCode.badRequest);
    if (targetLevel > topLevelOf(player.level)) refuse(ResultCode.talentTopLevel);
    invest(player, talent, DOLLAR, TalentLevelRefMgr.it.getCost(talent.level, targetLevel));
    talent.level = targetLevel;
    reach(player, 'talentLevel', targetLevel);
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentStarUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const next = TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, talent.starRefId + 1);
    if (!next) refuse(ResultCode.talentFinished);
    player.pay(fragmentOf(talentRefId), starOf(talentRefId, talent).cost);
    talent.starRefId = next.lv;
    reach(player, 'talentStar', next.star);
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentStudy(player, { talentRefId, type }) {
    const talent = talentOf(player, talentRefId);
    const { studyInfo } = talent;
    const row = TalentStudyRefMgr.it.getStudyRef(studyInfo.studyLevel)!;
    if (studyInfo.studyLevel >= TalentStudyRefMgr.it.topLevel) refuse(ResultCode.talentFinished);
    if (talent.level < row.talentLevel) refuse(ResultCode.studyLevelShort, `${row.talentLevel}`);
    const isSure = type === StudyType.tutor;
    player.pay(timesCell(row.cost, isSure ? TUTOR_TIMES : 1));
    const success = isSure || Math.random() * 100 < studyRate(row.rate, studyInfo.studyStepFailure);
    if (success) {
      studyInfo.studyStep++;
      studyInfo.studyStepFailure = 0;
      if (studyInfo.studyStep === row.steps) Object.assign(studyInfo, { studyLevel: row.studyLevel + 1, studyStep: 0 });
    } else studyInfo.studyStepFailure++;
    return { talentRefId, type, success, studyInfo };
  },

  TalentPotentialUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const next =
      TalentPotentialRefMgr.it.getPotentialRef(talent.potentialStep + 1) ?? refuse(ResultCode.talentFinished);
    invest(player, talent, next.cost);
    talent.potentialStep = next.step;
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentAureoleUp(player, { talentRefId, refId }) {
    const talent = talentOf(player, talentRefId);
    const row = TalentAureoleRefMgr.it.getAureoleRef(refId) ?? refuse(ResultCode.badRequest);
    const aureole = talent.aureoles.find(aureole => aureole.refId === refId) ?? { refId, level: 0 };
    if (starOf(talentRefId, talent).star < row.star) refuse(ResultCode.talentStarShort, `${row.star}`);
    if (aureole.level >= row.topLevel) refuse(ResultCode.talentFinished);
    player.pay(aureoleCost(refId, aureole.level));
    aureole.level++;
    if (!talent.aureoles.includes(aureole)) talent.aureoles.push(aureole);
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentSkillLevelUp(player, { talentRefId, skillType }) {
    const talent = talentOf(player, talentRefId);
    if (!TalentSkillTypeRefMgr.it.getTypeRef(skillType)) refuse(ResultCode.badRequest);
    const skill = talent.skillInfos.find(skill => skill.skillType === skillType) ?? { skillType, level: 0 };
    const needed = starForSkill(skillType, skill.level);
    if (starOf(talentRefId, talent).star < needed) refuse(ResultCode.talentStarShort, `${needed}`);
    player.pay(skillCost(skillType, skill.level));
    skill.level++;
    if (!talent.skillInfos.includes(skill)) talent.skillInfos.push(skill);
    return { skillType, talentRefId, level: skill.level };
  },

  TalentProficiencyLevelUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    if (starOf(talentRefId, talent).star < PROFICIENCY_STAR) refuse(ResultCode.talentStarShort, `${PROFICIENCY_STAR}`);
    if (talent.proficiencyLevel >= TalentProficiencyRefMgr.it.topLevel) refuse(ResultCode.talentFinished);
    player.pay(fragmentOf(talentRefId), TalentProficiencyRefMgr.it.getProficiencyRef(talent.proficiencyLevel)!.cost);
    talent.proficiencyLevel++;
    const qualification = TalentAttrUtil.getQualification({ talentRefId, ...talent });
    return { talentRefId, proficiencyLevel: talent.proficiencyLevel, qualification };
  },

  /** Each star opens a level of his page in the book. */
  TalentBookLevelUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const { star } = starOf(talentRefId, talent);
    if (talent.bookLevel > star) refuse(ResultCode.talentStarShort, `${talent.bookLevel}`);
    talent.bookLevel++;
    return { talentRefId, bookLevel: talent.bookLevel };
  },

  /** Level, training and potential begin anew; all that they took comes back. */
  TalentReset(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const reward = Object.entries(talent.spent).flatMap(([id, count]) => player.grant(Number(id), count));
    if (!reward.length) refuse(ResultCode.talentUntrained);
    if (talent.onBattle) refuse(ResultCode.talentOnBattle);
    Object.assign(talent, { level: 1, trainingInfo: [], potentialStep: 0, spent: {} });
    return { talentInfo: describe(player, talentRefId), reward };
  },
});
