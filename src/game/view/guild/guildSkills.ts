import { GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { FightAttributionVO } from '../fight/FightAttributionVO';

/** How well a guild knows something. */
interface Skill {
  refId: number;
  level: number;
}

const reached = (skills: readonly Skill[]) =>
  skills
    .filter(({ level }) => level > 0)
    .map(({ refId, level }) => {
      const { attrs, step } = GuildSkillRefMgr.it.getGuildSkillRefById(refId)!;
      return { attrs: attrs.split(',').filter(Boolean).map(Number), ratio: level * step };
    });

/** What it adds to the income of each member's shops, in ten-thousandths. */
export const skillIncomeRatio = (skills: readonly Skill[]) =>
  reached(skills).reduce((sum, { attrs, ratio }) => sum + (attrs.length ? 0 : ratio), 0);

/** What it adds to each talent of its members. */
export function skillAttrs(skills: readonly Skill[]) {
  const set = new FightAttributionVO();
  for (const { attrs, ratio } of reached(skills)) for (const attr of attrs) set.add(attr, 0, ratio);
  return set;
}
