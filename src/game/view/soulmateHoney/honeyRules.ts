import type { SoulmateStageRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { timesCell } from '@/data/timesCell';
import { judgeLook } from '@/game/view/dress/dressRules';

export const ENERGY = eCURRENCY_INITIAL_TYPE.SOULMATE_HONEY_CLUB;
/** What a date costs. */
export const DATE_COST = 1;
export const STARS = 3;

export const occasionOf = ({ styles, target }: SoulmateStageRef) => ({ styles: styles.split(',').map(Number), target });

/** Whoever has come is glad of it, whatever he wears. */
export function judgeDate(look: readonly number[], stage: SoulmateStageRef) {
  const { scoreInfo, total, star } = judgeLook(look, occasionOf(stage));
  return { scoreInfo, total, star: Math.max(star, 1) };
}

export const dropOf = ({ drop }: SoulmateStageRef, star: number) => timesCell(drop, star);

/** What he says after a date with so many stars; before the first one he asks the player to come. */
export const wordsOf = ({ invitation, words }: SoulmateStageRef, star: number) =>
  star ? words.split('|')[star - 1]! : invitation;
