import { CommonName, eAttributeType } from '@/data/constants';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateSkillRefMgr } from '@/data/ref/SoulmateSkillRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';

// The rules of soulmates, the same for the server and the screens that explain.

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** What it takes to go out once, and how much closer that brings two. */
export const MEETING_ENERGY = 1;
export const MEETING_INTIMACY = 10;
export const TOUCH_INTIMACY = 30;
export const TOP_SKILL_LEVEL = 20;
/** What a level of intimacy with anybody adds to all talents' attack and life, in ten-thousandths. */
const RATIO_A_LEVEL = 20;

/** The saved flag that says that a new soulmate has not been announced yet. */
export const newsKey = (soulmateRefId: number) => `${CommonName.SoulmateNews}${soulmateRefId}`;

/** What the next level of a skill costs, in 心悦值. */
export const skillCost = (level: number) => 2 + level;

/** What soulmates give to each talent: by how close they are, and by what they wear. */
export function soulmateAttrs(friends: readonly { level: number; clothingRefId: number }[]) {
  const set = new FightAttributionVO();
  for (const { level, clothingRefId } of friends) {
    const clothing = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(clothingRefId)!;
    const ratio = (level - 1) * RATIO_A_LEVEL;
    set.add(minAtk, clothing.minAtk, ratio).add(maxAtk, clothing.maxAtk, ratio);
    set.add(minHp, clothing.minHp, ratio).add(maxHp, clothing.maxHp, ratio);
  }
  return set;
}

/** What their skills add to the income of a shop, in ten-thousandths. */
export const soulmateIncomeRatio = (skills: readonly { skillRefId: number; level: number }[], shop: number) =>
  skills.reduce((sum, { skillRefId, level }) => {
    const { shops, ratio } = SoulmateSkillRefMgr.it.getSkillRef(skillRefId)!;
    return !shops || shops.split(',').includes(`${shop}`) ? sum + ratio * level : sum;
  }, 0);
