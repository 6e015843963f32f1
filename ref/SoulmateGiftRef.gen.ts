/*
 * Joins the common gifts, which are nobody's favourite, with the favourites found in each
 * soulmate's written lines.
 */
import { COMMON_GIFTS, DEAREST, DEAREST_GIFTS, STRANGE } from './soulmates/gifts.ts';
import { labelled, readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

const dearest = readSoulmates().flatMap(man =>
  sectionsOfKind(man, '收礼').flatMap(({ lines }) =>
    lines.flatMap(line => {
      const [kind, name = ''] = labelled(line).label;
      // Other labels yield no row; a favourite whose name DEAREST_GIFTS lacks throws here.
      return kind === '最爱' ? [[DEAREST_GIFTS[name]![0], STRANGE, man.id, DEAREST]] : [];
    }),
  ),
);

/** How much closer a gift brings, and whose favourite it is. */
export default {
  columns: ['refId', 'intimacy', 'dearestOf', 'dearestIntimacy'],
  rows: [...COMMON_GIFTS.map(([id, , , , intimacy]) => [id, intimacy, 0, intimacy]), ...dearest],
};
