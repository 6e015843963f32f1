/*
 * Joins four sources into one item table: two materials written out here, the pieces and suits of
 * the wardrobe, and the backgrounds of ClothingBmgRef. Each source is mapped to the same row
 * shape, and itemTable makes the export from the joined list.
 */
import backgrounds from './ClothingBmgRef.json' with { type: 'json' };
import { PIECES, SUITS } from './clothes/wardrobe.ts';
import { waysOf } from './clothes/ways.ts';
import { itemTable } from './itemTable.ts';

enum Type {
  item = 1,
  clothes = 5,
  background = 6,
  suit = 20,
}
const DECOMPOSE = '101';

/**
 * A piece takes its ways from its suit; without a suit they are an empty string, and backgrounds
 * carry no `obtain` at all.
 */
const rows = [
  {
    refId: 209001,
    name: '织锦图样',
    icon: 'scroll',
    type: Type.item,
    order: 4,
    obtain: `${DECOMPOSE},73,122`,
    desc: '套装升阶时照着它改样子。',
  },
  {
    refId: 209002,
    name: '云锦',
    icon: 'ribbon',
    type: Type.item,
    order: 5,
    obtain: '180,218',
    desc: '对着光看，里头有云在走。设计工坊拿它做最好的衣裳。',
  },
  ...PIECES.map(({ id, name, stars, desc, suit }) => ({
    refId: id,
    name,
    icon: `dress/${id}`,
    type: Type.clothes,
    order: stars,
    obtain: suit ? waysOf(suit) : '',
    desc,
  })),
  ...SUITS.map(({ id, name, stars, desc }) => ({
    refId: id,
    name,
    icon: `dress/${id}`,
    type: Type.suit,
    order: stars,
    obtain: waysOf(id),
    desc,
  })),
  ...backgrounds.rows.map(([refId, name, picture]) => ({
    refId: refId!,
    name: name!,
    icon: `dress/${picture}`,
    type: Type.background,
    order: 4,
    desc: '给更衣室换一种心情。',
  })),
];

/** Clothes, suits and backgrounds are items, too. */
export default itemTable(rows);
