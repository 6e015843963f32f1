import { FIRST_WORD, WORDS } from './collectWords.ts';
import { itemTable } from './itemTable.ts';

const THING_OF_ACTIVITIES = 25;
/** Where words are looked for. */
const COLLECTING = '290';

export default itemTable(
  WORDS.map(([name, desc], i) => ({
    refId: FIRST_WORD + i,
    name,
    icon: `word/${FIRST_WORD + i}`,
    type: THING_OF_ACTIVITIES,
    group: 6,
    order: 2,
    obtain: COLLECTING,
    desc: `${desc}用不完的，下次还能用。`,
  })),
);
