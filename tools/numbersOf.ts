import { chance } from '../server/battle/chance.ts';

/** Numbers as `Math.random` gives them, always the same ones for one text. */
export const numbersOf = (text: string) =>
  chance([...text].reduce((state, char) => Math.imul(state ^ char.codePointAt(0)!, 0x9e3779b1), 0));
