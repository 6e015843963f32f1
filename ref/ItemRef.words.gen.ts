/*
 * Makes an item of each word and finds its ways by searching the sentences in MISSING for it.
 */
import { FIRST_WORD, MISSING, WORDS } from './collectWords.ts';
import { itemTable } from './itemTable.ts';

const THING_OF_ACTIVITIES = 25;
/** Where a word is missing. */
const waysOf = (word: string) =>
  Object.entries(MISSING).flatMap(([way, sentences]) => (sentences.join('').includes(word) ? way : []));

/**
 * Ids follow the position in WORDS, so a word inserted before others shifts their ids and
 * pictures.
 */
export default itemTable(
  WORDS.map(([name, desc], i) => ({
    refId: FIRST_WORD + i,
    name,
    icon: `word/${FIRST_WORD + i}`,
    type: THING_OF_ACTIVITIES,
    group: 6,
    order: 2,
    obtain: waysOf(name).join(','),
    desc: `${desc}用不完的，下次还能用。`,
  })),
);
