/*
 * Raises a soulmate's skills for keys of mind and changes his clothes. Both requests fetch the
 * soulmate's record through soulmateOf and change it in place, so nothing is stored here.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { skillCost, TOP_SKILL_LEVEL } from '@/game/view/soulmate/soulmateRules';
import { type Door, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { soulmateOf } from './soulmate';

const door: Door = { fnId: eOpenRefId.soulmate, looks: [] };

/** What soulmates can do, and what they wear. */
export const soulmateSkills = feature(door, {
  SoulmateSkillLevelUp(player, { soulmateRefId, skillRefId }) {
    const { skills } = soulmateOf(player, soulmateRefId);
    const skill = skills.find(skill => skill.skillRefId === skillRefId) ?? refuse(ResultCode.badRequest);
    if (skill.level >= TOP_SKILL_LEVEL) refuse(ResultCode.soulmateSkillTop);
    // The price goes by the level before the step: going from 3 to 4 costs skillCost(3). Paying
    // first means that a payment that throws leaves the level alone.
    player.pay(eCURRENCY_INITIAL_TYPE.THE_KEY_OF_MIND, skillCost(skill.level));
    skill.level++;
    return { soulmateRefId, skill };
  },

  SoulmateChangeClothing(player, { soulmateRefId, clothingRefId }) {
    const friend = soulmateOf(player, soulmateRefId);
    const clothing = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(clothingRefId);
    // An unknown clothing id yields undefined here, which differs from the soulmate's id, so it is
    // refused together with clothes of another soulmate.
    if (clothing?.soulmateRefId !== soulmateRefId || !player.count(clothingRefId)) refuse(ResultCode.badRequest);
    friend.clothingRefId = clothingRefId;
    return { soulmateRefId, clothingRefId };
  },
});
