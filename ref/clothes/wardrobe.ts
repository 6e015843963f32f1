import { readFileSync } from 'node:fs';
import plain from './plain.json' with { type: 'json' };
import suits from './suits.json' with { type: 'json' };

// What the tables of clothes follow from: how pieces are named and drawn stands beside the drawings, what they are
// worth in `suits.json` and `plain.json` here.

const art = (file: string) => JSON.parse(readFileSync(new URL(`../../art/${file}`, import.meta.url), 'utf8'));

interface Columns {
  columns: string[];
  rows: (string | number)[][];
}

const rowsOf = <Row>({ columns, rows }: Columns) =>
  rows.map(row => Object.fromEntries(columns.map((column, i) => [column, row[i]])) as Row);

const STYLES = ['classic', 'modern', 'cute', 'grand', 'fresh', 'mystic'] as const;
type Scores = Record<(typeof STYLES)[number], number>;

interface Suit {
  id: number;
  name: string;
  sex: 'f' | 'm';
  stars: number;
  collection: string;
}

interface Drawn {
  id: number;
  suit: number;
  sex: 'f' | 'm';
  slot: keyof typeof SLOTS | 'accessory';
  name: string;
}

/** Sub-types by what is drawn, and how much of a look each of them is. */
const SLOTS = {
  hair: 11,
  makeup: 21,
  dress: 31,
  top: 32,
  bottom: 33,
  coat: 41,
  shoes: 61,
  socks: 62,
  held: 71,
  scene: 72,
};
const WEIGHTS: Record<number, number> = { 11: 15, 21: 8, 31: 30, 32: 16, 33: 14, 41: 10, 61: 10, 62: 4, 71: 8, 72: 8 };
const JEWEL_WEIGHT = 7;
/** Accessories are worn where they are drawn: on the head, on the face, around the neck, on the back. */
const JEWELS: Record<string, number> = { headwear: 51, glasses: 52, cape: 53, bag: 54, wings: 54 };
/** A star adds so many per cent: what suits the occasion counts for more than what was dear. */
const STAR_WORTH = 5;

const wardrobe: Record<'suits' | 'pieces' | 'plain', Columns> = art('people/wardrobe.json');
export const layers: Record<string, [layer: string, ...numbers: number[]][]> = art('dress/layers.json');

const scoresOf = new Map(rowsOf<Scores & { id: number }>(suits).map(row => [row.id, row]));
const descOf = new Map(rowsOf<{ id: number; desc: string }>(suits).map(({ id, desc }) => [id, desc]));
export const SUITS = rowsOf<Suit>(wardrobe.suits).map(suit => ({ ...suit, desc: descOf.get(suit.id)! }));

function typeOf({ id, slot }: Drawn) {
  if (slot !== 'accessory') return SLOTS[slot];
  const place = Object.keys(JEWELS).find(layer => layers[id]!.some(([name]) => name === layer));
  return JEWELS[place!]!;
}

function worth(type: number, scores: Scores, stars: number) {
  const weight = (WEIGHTS[type] ?? JEWEL_WEIGHT) * (100 + stars * STAR_WORTH);
  return STYLES.map(style => Math.round((scores[style] * weight) / 1000));
}

const suitsById = new Map(SUITS.map(suit => [suit.id, suit]));

export const PIECES = [
  ...rowsOf<Drawn>(wardrobe.pieces).map(piece => {
    const { sex, stars, desc } = suitsById.get(piece.suit)!;
    const type = typeOf(piece);
    return { ...piece, sex, stars, type, desc, level: 0, scores: worth(type, scoresOf.get(piece.suit)!, stars) };
  }),
  ...rowsOf<Drawn>(wardrobe.plain).map((piece, i) => {
    const { level, ...scores } = rowsOf<Scores & { level: number }>(plain)[i]!;
    const type = typeOf(piece);
    const desc = level > 1 ? `邻居送的，说穿着做生意精神。` : '来小城那天就穿着它。';
    return { ...piece, suit: 0, stars: 1, type, desc, level, scores: worth(type, scores, 1) };
  }),
];
