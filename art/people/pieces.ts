import type { Body } from './body.ts';
import { hash, spread } from './chance.ts';
import { BOTTOMS } from './clothes/bottoms.ts';
import { COATS } from './clothes/coats.ts';
import { COUTURE, COUTURE_FROM } from './clothes/couture.ts';
import { DRESSES } from './clothes/dresses.ts';
import { SHOES, SOCKS } from './clothes/footwear.ts';
import { HAIRDOS } from './clothes/hairdos.ts';
import type { Piece } from './clothes/sewing.ts';
import { TOPS } from './clothes/tops.ts';
import { PALETTES } from './colors.ts';
import { ACCESSORIES } from './extras/accessories.ts';
import { HELD } from './extras/held.ts';
import { SCENES } from './extras/scenes.ts';
import { EYE_COLORS } from './eyes.ts';
import { FABRICS, type Fabric } from './fabrics.ts';
import { MAKEUPS } from './face.ts';
import { HAIR_COLORS } from './hair/strands.ts';
import { drawHair, HAIR_STYLES } from './hair/styles.ts';
import { onHead } from './head.ts';
import type { Layers } from './layers.ts';
import type { Pen } from './pen.ts';
import { TRIMS, type Trim } from './trims.ts';

/** The cuts that everybody can wear. */
export const WARDROBE = {
  dress: DRESSES,
  top: TOPS,
  bottom: BOTTOMS,
  coat: COATS,
  shoes: SHOES,
  socks: SOCKS,
  accessory: ACCESSORIES,
  held: HELD,
  scene: SCENES,
} satisfies Record<string, Piece[]>;

export type Slot = keyof typeof WARDROBE | 'hair' | 'makeup';

/** What one worn thing looks like. Numbers are places in the lists of cuts and colours. */
export interface PieceLook {
  slot: Slot;
  cut: number;
  /** Of `PALETTES`; for hair of `HAIR_COLORS`, for make-up of `EYE_COLORS`. */
  palette: number;
  fabric: Fabric;
  trim: Trim;
  /** Star count: 4 and more fade into a second colour, 5 and more sparkle. */
  rank: number;
  /** Colour of the ribbon in the hair. */
  ribbon?: string;
}

export const piece = (slot: Slot, cut: number, palette: number, more: Partial<PieceLook> = {}): PieceLook => ({
  slot,
  cut,
  palette,
  fabric: 'plain',
  trim: 'none',
  rank: 1,
  ...more,
});

function choices(slot: Slot): [cuts: number, colors: number] {
  if (slot === 'hair') return [HAIR_STYLES.f.length, HAIR_COLORS.length];
  if (slot === 'makeup') return [MAKEUPS.length, EYE_COLORS.length];
  return [WARDROBE[slot].length, PALETTES.length];
}

/**
 * What a piece of clothing with this id looks like, always the same. Only the last four digits count.
 * Pieces of one suit share colours, fabric and trim.
 */
export function pieceLook(slot: Slot, id: number, { suit = 0, rank = 1 } = {}): PieceLook {
  const n = (id % 10000) + (hash(slot) % 97);
  const [cuts, colors] = choices(slot);
  const withoutFabric = slot === 'hair' || slot === 'shoes';
  const own = withoutFabric
    ? spread(n, [cuts, colors, TRIMS.length])
    : spread(n, [cuts, colors, FABRICS.length, TRIMS.length]);
  const [cut, palette] = own as [number, number];
  const look = withoutFabric ? [palette, 0, own[2]!] : [palette, own[2]!, own[3]!];
  const shared = suit ? spread(suit % 10000, [PALETTES.length, FABRICS.length, TRIMS.length]) : look;
  return {
    slot,
    cut,
    rank,
    palette: slot === 'hair' || slot === 'makeup' ? palette : shared[0]!,
    fabric: FABRICS[shared[1]!]!,
    trim: TRIMS[shared[2]!]!,
  };
}

function hairLayers(pen: Pen, body: Body, look: PieceLook): Layers {
  const styles = HAIR_STYLES[body.sex];
  const color = HAIR_COLORS[look.palette % HAIR_COLORS.length]!;
  const ribbon = look.ribbon ?? PALETTES[(look.palette * 5 + look.cut) % PALETTES.length]!.accent;
  const style = look.cut < COUTURE_FROM ? styles[look.cut % styles.length]! : HAIRDOS[look.cut - COUTURE_FROM]!;
  const { hairBack, hairFront } = drawHair(pen, style, color, ribbon, look.trim);
  return { hairBack: onHead(body, hairBack), hairFront: onHead(body, hairFront) };
}

/** The layers of one piece. Make-up belongs to the face and is drawn with it. */
export function drawPiece(pen: Pen, body: Body, look: PieceLook): Layers {
  if (look.slot === 'makeup') return {};
  if (look.slot === 'hair') return hairLayers(pen, body, look);
  const palette = PALETTES[look.palette % PALETTES.length]!;
  const cloth = { ...palette, tip: look.rank >= 4 ? palette.fade : undefined, sparkle: look.rank >= 5 };
  const cuts = look.cut < COUTURE_FROM ? WARDROBE[look.slot] : (COUTURE[look.slot] ?? []);
  return cuts[look.cut % COUTURE_FROM]!.draw({ pen, body, cloth, fabric: look.fabric, trim: look.trim });
}
