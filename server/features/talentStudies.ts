/*
 * Raises talents in the ways other than level: stars, lessons, potential, aureoles, skills,
 * proficiency and their page in the book. The handlers fetch the entry with talentOf, refuse
 * whoever is finished or falls short, take the price where there is one and then change the entry
 * in place. There is no state of its own here; everything lands in player.talents. Residents pay
 * nothing: at the end, onLife derives their growth from their level and zeal.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import {
  TalentAureoleRefMgr,
  TalentPotentialRefMgr,
  TalentProficiencyRefMgr,
  TalentSkillTypeRefMgr,
  TalentStudyRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import {
  aureoleCost,
  fragmentOf,
  PROFICIENCY_STAR,
  StudyType,
  skillCost,
  starForSkill,
  studyRate,
  TUTOR_TIMES,
  topLevelOf,
} from '@/game/view/talent/talentGrowth';
import { post } from '../chat/channels';
import { type Door, feature } from '../feature';
import { timesCell } from '../items';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { onLife, zealOf } from '../residents';
import { reach } from '../stats';
import { describe, invest, starOf, talentOf } from './talent';

const { RollingAndWorld } = net.ChatChannel;
/** From so many stars on the city knows his name. */
const FAMED_STAR = 10;
/** From this level on residents write in their books, and light a point of the constellations with each lesson. */
const STUDIOUS = 100;
/** After so many lessons their partners grow more apt, too. */
const GIFTED = 50;

const door: Door = {
  fnId: eOpenRefId.talent,
  looks: [],
  others: {
    TalentAureoleUp: eOpenRefId.talentAureole,
    TalentBookLevelUp: eOpenRefId.talentBook,
    TalentBookLevelUpAll: eOpenRefId.talentBook,
  },
};

/** What a talent learns: all but his potential stays when he is rebuilt. */
export const talentStudies = feature(door, {
  TalentStarUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const next = TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, talent.starRefId + 1);
    if (!next) refuse(ResultCode.talentFinished);
    // The price stands in the row of the present star, not in that of the next. star has to be
    // read here as well, before starRefId moves on, for the comparison below.
    const { cost, star } = starOf(talentRefId, talent);
    player.pay(fragmentOf(talentRefId), cost);
    talent.starRefId = next.lv;
    // Just the step that crosses the line is announced: 9 to 10 is, 10 to 11 is not.
    if (star < FAMED_STAR && next.star >= FAMED_STAR) {
      post(player, RollingAndWorld, 'star', player.nickname, TalentRefMgr.it.getTalentRefById(talentRefId)!.name);
    }
    reach(player, 'talentStar', next.star);
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentStudy(player, { talentRefId, type }) {
    const talent = talentOf(player, talentRefId);
    const { studyInfo } = talent;
    // The row of the present level sets price, rate, number of steps and the talent level needed.
    const row = TalentStudyRefMgr.it.getStudyRef(studyInfo.studyLevel)!;
    if (studyInfo.studyLevel >= TalentStudyRefMgr.it.topLevel) refuse(ResultCode.talentFinished);
    if (talent.level < row.talentLevel) refuse(ResultCode.studyLevelShort, `${row.talentLevel}`);
    const isSure = type === StudyType.tutor;
    player.pay(timesCell(row.cost, isSure ? TUTOR_TIMES : 1));
    // A tutor succeeds without a throw. Otherwise a rate of 30 wins when the throw, from 0 up to
    // but not including 100, is below 30; earlier failures in a row go into the rate.
    const success = isSure || Math.random() * 100 < studyRate(row.rate, studyInfo.studyStepFailure);
    if (success) {
      studyInfo.studyStep++;
      studyInfo.studyStepFailure = 0;
      // With 5 steps to a level, the fifth success raises studyLevel by one and sets studyStep
      // back to 0.
      if (studyInfo.studyStep === row.steps) Object.assign(studyInfo, { studyLevel: row.studyLevel + 1, studyStep: 0 });
    } else studyInfo.studyStepFailure++;
    return { talentRefId, type, success, studyInfo };
  },

  TalentPotentialUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const next =
      TalentPotentialRefMgr.it.getPotentialRef(talent.potentialStep + 1) ?? refuse(ResultCode.talentFinished);
    // Paid through invest, unlike the other studies, because TalentReset sets potentialStep to 0
    // and gives back what spent holds.
    invest(player, talent, next.cost);
    talent.potentialStep = next.step;
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentAureoleUp(player, { talentRefId, refId }) {
    const talent = talentOf(player, talentRefId);
    const row = TalentAureoleRefMgr.it.getAureoleRef(refId) ?? refuse(ResultCode.badRequest);
    // A new aureole starts at level 0 outside the list and is added after payment, so a refusal
    // leaves no empty entry behind.
    const aureole = talent.aureoles.find(aureole => aureole.refId === refId) ?? { refId, level: 0 };
    if (starOf(talentRefId, talent).star < row.star) refuse(ResultCode.talentStarShort, `${row.star}`);
    if (aureole.level >= row.topLevel) refuse(ResultCode.talentFinished);
    player.pay(aureoleCost(refId, aureole.level));
    aureole.level++;
    // includes compares by identity, so an entry found above isn't added twice.
    if (!talent.aureoles.includes(aureole)) talent.aureoles.push(aureole);
    return { talentInfo: describe(player, talentRefId) };
  },

  TalentSkillLevelUp(player, { talentRefId, skillType }) {
    const talent = talentOf(player, talentRefId);
    if (!TalentSkillTypeRefMgr.it.getTypeRef(skillType)) refuse(ResultCode.badRequest);
    const skill = talent.skillInfos.find(skill => skill.skillType === skillType) ?? { skillType, level: 0 };
    // The stars needed depend on the level reached so far, so each further level may ask for more.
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
    // Paid in his own fragments, at the price in the row of the level he is leaving.
    player.pay(fragmentOf(talentRefId), TalentProficiencyRefMgr.it.getProficiencyRef(talent.proficiencyLevel)!.cost);
    talent.proficiencyLevel++;
    // Computed after the raise, so the reply carries the new value.
    const qualification = TalentAttrUtil.getQualification({ talentRefId, ...talent });
    return { talentRefId, proficiencyLevel: talent.proficiencyLevel, qualification };
  },

  /** Each star opens a level of his page in the book. */
  TalentBookLevelUp(player, { talentRefId }) {
    const talent = talentOf(player, talentRefId);
    const { star } = starOf(talentRefId, talent);
    // With 3 stars, a page at level 3 passes and becomes 4, and at 4 it is refused. The highest
    // level is thus one more than his stars, as in TalentBookLevelUpAll.
    if (talent.bookLevel > star) refuse(ResultCode.talentStarShort, `${talent.bookLevel}`);
    talent.bookLevel++;
    return { talentRefId, bookLevel: talent.bookLevel };
  },

  /** Every page, as far as the stars go. */
  TalentBookLevelUpAll(player) {
    // Pages already at their limit are filtered out, so the reply names just those that were
    // raised.
    const pages = Object.entries(player.talents)
      .map(([id, talent]) => ({ talentRefId: Number(id), talent, bookLevel: starOf(Number(id), talent).star + 1 }))
      .filter(({ talent, bookLevel }) => talent.bookLevel < bookLevel);
    for (const { talent, bookLevel } of pages) talent.bookLevel = bookLevel;
    return { pages: pages.map(({ talentRefId, bookLevel }) => ({ talentRefId, bookLevel })) };
  },
});

/** Residents raise whoever they have, the diligent ones a little faster and the most zealous as far as any player. */
onLife((player, draw) => {
  const top = topLevelOf(player.level);
  const zeal = zealOf(player);
  for (const [id, talent] of Object.entries(player.talents)) {
    // With a top level of 200 and a draw of 60 he comes to 120. The maximum keeps a lower draw
    // from taking levels away.
    talent.level = Math.max(talent.level, Math.floor((top * draw(40, 90)) / 100));
    // The draw runs from 20 to 35 percent of the player's level without zeal and from 20 to 80
    // with a zeal of 1. The star is taken over just when the table has such a row, and it doesn't
    // fall either.
    const lv = Math.floor((player.level * draw(20, 35 + 45 * zeal)) / 100);
    if (TalentStarRefMgr.it.getTalentStarRef2ById(Number(id), lv)) talent.starRefId = Math.max(talent.starRefId, lv);
    if (player.level < STUDIOUS) continue;
    // At level 140 with a zeal of 1, 40 levels times 1.5 make 60 lessons.
    const lessons = Math.floor((player.level - STUDIOUS) * (1 + zeal / 2));
    // Lessons may hold the page back, but it keeps the limit that players have, one more than his
    // stars.
    talent.bookLevel = Math.min(starOf(Number(id), talent).star, lessons) + 1;
    // Without a row for that many lessons the potential stays as it was.
    if (TalentPotentialRefMgr.it.getPotentialRef(lessons)) talent.potentialStep = lessons;
    // 60 lessons are 10 beyond GIFTED, which gives 7; with 50 or fewer it is 0.
    const aptitude = Math.floor(Math.max(lessons - GIFTED, 0) * 0.7);
    talent.proficiencyLevel = Math.min(aptitude, TalentProficiencyRefMgr.it.topLevel);
  }
});

onRank(net.CmdRankType.power, player => player.historyMaxPower);
