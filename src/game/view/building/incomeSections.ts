/*
 * Turns the parts of a shop's income into titled sections of finished text, ready for a list to
 * draw. The first section holds amounts per minute, the second the multiple and the percentages
 * that raise them, the third what taps bring. That last one is worked out from the income of the
 * whole city, not from the shop's parts.
 */
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { type IncomeParts, TAPS_A_SECOND, tapIncome } from './shopIncome';

/** A part of a shop's income as text. */
export type IncomeLine = [name: string, value: string];

export interface IncomeSection {
  title: string;
  lines: IncomeLine[];
}

const coins = (value: number) => `${MathUtil.brief(value)}/分`;
/**
 * Shares are kept in ten-thousandths, so 250 reads "+2.5%". Other items use this too and must pass
 * the same unit.
 */
export const percent = (tenThousandths: number) => `+${tenThousandths / 100}%`;

/** Explains a shop's income, and what taps on the city bring. */
export const incomeSections = (parts: IncomeParts, cityIncome: number): IncomeSection[] => [
  {
    title: Language.p262,
    lines: [
      [Language.p85, coins(parts.base)],
      [Language.p87, coins(parts.workers)],
      [Language.p980, coins(parts.furniture)],
    ],
  },
  {
    title: Language.p79,
    lines: [
      [Language.p86, `${parts.multiple / 100}${Language.p82}`],
      [Language.p88, percent(parts.operate)],
      [Language.p89, percent(parts.skill)],
      [Language.p90, percent(parts.keeper)],
      ['门面装饰加成', percent(parts.decoration)],
      [Language.p91, percent(parts.identity)],
      [Language.p92, percent(parts.council)],
      ['庄园套装加成', percent(parts.manor)],
      ['服装套装加成', percent(parts.clothes)],
      ['商会科技加成', percent(parts.guild)],
      ['知己技能加成', percent(parts.soulmate)],
      ['财神照看加成', percent(parts.temple)],
      [Language.m78, percent(parts.cat)],
      [Language.p981, percent(parts.card)],
    ],
  },
  {
    title: Language.p81,
    lines: [
      [Language.p80, `${MathUtil.brief(tapIncome(cityIncome))}/${Language.p84}`],
      [Language.p83, `${TAPS_A_SECOND}${Language.p84}`],
    ],
  },
];
