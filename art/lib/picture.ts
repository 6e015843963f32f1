import { SCALE, type Sprite } from './atlas.ts';
import type { Made } from './made.ts';
import { type Box, drawCompact, rasterise, SCENERY } from './raster.ts';

/** Top, right, bottom, left: the edges of a skin that keep their size when it is stretched. */
export type Slice = [number, number, number, number];

/** One skin of an atlas. */
export interface SkinPicture extends Sprite {
  atlas: string;
  slice?: Slice;
}

/** A picture that is loaded by itself when it is first shown. */
export interface SinglePicture {
  path: string;
  /** The file as it is loaded. */
  draw: () => Made;
}

export type Picture = SkinPicture | SinglePicture;

/** Makes the SVG text, and only if it is needed. */
type Drawing = () => string;

interface SkinOptions extends Pick<SkinPicture, 'grows' | 'isPainted' | 'slice' | 'trim'> {
  atlas?: string;
  /** Pixels a design pixel: fewer for what is large and soft. */
  density?: number;
}

/** A small picture that comes with its feature's others: `guild/badge` lies in the atlas `guild`. */
export const skin = (
  name: string,
  [width, height]: [number, number],
  drawing: Drawing,
  { atlas = name.split('/')[0]!, density = SCALE, ...rest }: SkinOptions = {},
): SkinPicture => {
  let svg: string | undefined;
  const draw = (most: number) => {
    svg ??= drawing();
    return rasterise(svg, Math.round(width * Math.min(density, most)));
  };
  return { name, atlas, width, height, ...rest, draw };
};

/** A large picture, or one of many of which few are shown: `ui/guild/yard.png`, `width` pixels wide. */
export const single = (path: string, width: number, drawing: Drawing, box?: Box): SinglePicture => ({
  path,
  draw: () => drawCompact(drawing(), width, box),
});

/** The same for a wide scene of flat colours. */
export const scene = (path: string, width: number, drawing: Drawing): SinglePicture => ({
  path,
  draw: () => drawCompact(drawing(), width, undefined, SCENERY),
});
