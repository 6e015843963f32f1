import type { Sex } from './body.ts';
import { COUTURE, COUTURE_FROM } from './clothes/couture.ts';
import { HAIRDOS } from './clothes/hairdos.ts';
import { PALETTES } from './colors.ts';
import type { Fabric } from './fabrics.ts';
import type { Mood } from './face.ts';
import { HAIR_STYLES } from './hair/styles.ts';
import type { Look } from './model.ts';
import { type PieceLook, piece, type Slot, WARDROBE } from './pieces.ts';
import type { Sticker } from './stickers.ts';
import type { Trim } from './trims.ts';
import table from './wardrobe.json';

// `wardrobe.json` numbers every suit and every piece that players can own; plain ones belong to no suit. Numbers given
// stay for ever: new rows go at the end. A piece's number is 5, its main type in two digits, and a count; suits have 08 in place of the type.

interface Suit {
  id: number;
  /** The name of its words and scores. */
  key: string;
  name: string;
  sex: Sex;
  stars: number;
  collection: string;
  color: string;
  /** Whoever shows it: shape of the eyes, mood, skin and what the face wears. */
  eyes: number;
  mood: Mood;
  skin: number;
  sticker: Sticker | '';
}

export interface Garment {
  id: number;
  /** 0 for a plain piece. */
  suit: number;
  sex: Sex;
  stars: number;
  slot: Slot;
  name: string;
  /** By its name in the lists of cuts; make-ups have a place instead. */
  cut: string | number;
  color: string | number;
  /** For hair the colour of its ribbon. */
  fabric?: string;
  trim?: Trim;
}

const rowsOf = <T extends object>({ columns, rows }: { columns: string[]; rows: unknown[][] }) =>
  rows.map(row => Object.fromEntries(row.map((cell, i) => [columns[i], cell])) as T);

export const SUITS = rowsOf<Suit>(table.suits);
const suits = new Map(SUITS.map(suit => [suit.id, suit]));

export const GARMENTS: Garment[] = [
  ...rowsOf<Omit<Garment, 'sex' | 'stars'>>(table.pieces).map(piece => {
    const { sex, stars } = suits.get(piece.suit)!;
    return { ...piece, sex, stars };
  }),
  ...rowsOf<Omit<Garment, 'suit' | 'stars'>>(table.plain).map(piece => ({ ...piece, suit: 0, stars: 1 })),
];

const HAIR_COLORS = 'brown dusk chestnut blonde pink lilac copper blue silver jade walnut black'.split(' ');

function placeIn(names: string[], name: string | number) {
  const place = names.indexOf(String(name));
  if (place < 0) throw new Error(`wardrobe.json: nothing is called "${name}"`);
  return place;
}

const paletteOf = (color: string | number) =>
  placeIn(
    PALETTES.map(({ name }) => name),
    color,
  );

function cutOf(slot: Exclude<Slot, 'makeup'>, sex: Sex, name: string | number) {
  const fine: { name: string }[] = slot === 'hair' ? HAIRDOS : (COUTURE[slot] ?? []);
  const couture = fine.findIndex(cut => cut.name === name);
  if (couture >= 0) return COUTURE_FROM + couture;
  const plain: { name: string }[] = slot === 'hair' ? HAIR_STYLES[sex] : WARDROBE[slot];
  return placeIn(
    plain.map(cut => cut.name),
    name,
  );
}

export function garmentLook(garment: Garment): PieceLook {
  const { slot, cut, color, fabric, trim, sex, stars } = garment;
  if (slot === 'makeup') return piece(slot, Number(cut), Number(color));
  if (slot === 'hair') {
    const ribbon = PALETTES[paletteOf(fabric!)]!.accent;
    return piece(slot, cutOf(slot, sex, cut), placeIn(HAIR_COLORS, color), { ribbon });
  }
  return piece(slot, cutOf(slot, sex, cut), paletteOf(color), {
    fabric: (fabric as Fabric) ?? 'plain',
    trim: trim ?? 'none',
    rank: stars,
  });
}

/** Somebody who wears the whole suit. */
export const suitModel = ({ id, sex, color, eyes, mood, skin, sticker }: Suit): Look => ({
  sex,
  skin,
  palette: paletteOf(color),
  pieces: GARMENTS.filter(({ suit }) => suit === id).map(garmentLook),
  face: { shape: eyes, mood, ...((sticker || sex === 'm') && { sticker: sticker || 'none' }) },
});
