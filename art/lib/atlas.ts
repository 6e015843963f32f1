import { readFileSync } from 'node:fs';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';
import { cached, hashOf } from './cache.ts';
import type { Made } from './made.ts';
import type { SinglePicture } from './picture.ts';

/** Packed otherwise, the same pictures make another atlas. */
const HOW = readFileSync(import.meta.filename);

/** Pictures are stored at twice their design size, so that they are sharp on phones. */
export const SCALE = 2;
/** Screens with few pixels can't show more than this, and would pay for all of it. */
const SMALL_SCALE = 1;
const PAGE = 2048;
/** Edge pixels are repeated around each picture: neighbours never shine through when it is stretched or tiled. */
const MARGIN = 2;

export interface Sprite {
  name: string;
  /** With so many pixels a design pixel at most. */
  draw: (density: number) => Made;
  /** Design pixels. Skins of soft light have fewer pixels than others, and are shown as large all the same. */
  width: number;
  height: number;
  /** Some screen shows it larger than its size: it keeps its pixels in the small atlas. */
  grows?: boolean;
  /** Has more shades than the colours of a page: where each pixel is seen, they are kept. */
  isShaded?: boolean;
  /** A scene in soft light, where nobody sees small losses: for its atlas they save more than a choice of colours would. */
  isPainted?: boolean;
  /** Store only what is visible: for small things on a large canvas. */
  trim?: boolean;
}

interface Pixels {
  sprite: Sprite;
  /** Place of the stored part on the whole picture, and how many pixels that has across. */
  left: number;
  top: number;
  across: number;
  data: Buffer;
  width: number;
  height: number;
}

/** A picture's place on its page, margin included. */
type Place = {
  x: number;
  y: number;
  width: number;
  height: number;
  picture: Pixels;
};

/** As it lies in the atlas of this scale. */
const drawn = ({ draw, grows }: Sprite, scale: number) => draw(grows ? SCALE : scale);

async function decode(sprite: Sprite, scale: number): Promise<Pixels> {
  const whole = sharp(await drawn(sprite, scale).bytes()).ensureAlpha();
  const { width: across } = await whole.metadata();
  const part = sprite.trim ? whole.trim({ background: '#0000', threshold: 0 }) : whole;
  const { data, info } = await part.raw().toBuffer({ resolveWithObject: true });
  const { width, height, trimOffsetLeft = 0, trimOffsetTop = 0 } = info;
  return { sprite, data, width, height, left: -trimOffsetLeft, top: -trimOffsetTop, across };
}

/** Copies a picture with its repeated edge; x and y are the place of the picture itself. */
function paste(page: Buffer, pageWidth: number, from: Pixels, x: number, y: number) {
  const row = from.width * 4;
  for (let line = -MARGIN; line < from.height + MARGIN; line++) {
    const start = Math.min(Math.max(line, 0), from.height - 1) * row;
    const target = ((y + line) * pageWidth + x) * 4;
    from.data.copy(page, target, start, start + row);
    for (let i = 1; i <= MARGIN; i++) {
      from.data.copy(page, target - i * 4, start, start + 4);
      from.data.copy(page, target + row + (i - 1) * 4, start + row - 4, start + row);
    }
  }
}

function frameOf({ x, y, picture }: Place) {
  const { sprite, width, height, left, top, across } = picture;
  const w = sprite.width * SCALE;
  const stretch = w / across;
  return {
    frame: { x: x + MARGIN, y: y + MARGIN, w: width, h: height },
    spriteSourceSize: { x: left * stretch, y: top * stretch, w: width * stretch, h: height * stretch },
    sourceSize: { w, h: sprite.height * SCALE },
  };
}

const spriteSheet = (width: number, height: number, places: Place[]) =>
  JSON.stringify({
    frames: Object.fromEntries(places.map(place => [place.picture.sprite.name, frameOf(place)])),
    meta: { scale: String(SCALE), size: { w: width, h: height } },
  });

/** The smallest page: which width packs best is known only by trying. */
function closest(places: Place[]) {
  const widest = Math.max(...places.map(({ width }) => width));
  const widths = Array.from({ length: PAGE / 64 }, (_, i) => (i + 1) * 64).filter(width => width >= widest);
  const pages = widths.flatMap(width => {
    const packer = new MaxRectsPacker<Place>(width, PAGE, 0, { smart: true, pot: false, square: false });
    packer.addArray(places.map(place => ({ ...place })));
    return packer.bins.length === 1 ? packer.bins : [];
  });
  return pages.sort((a, b) => a.width * a.height - b.width * b.height)[0];
}

/** The files of an atlas, large and small: its sprite sheet in the format of PixiJS, and the picture. All bear one version. */
export function atlasPictures(name: string, sprites: Sprite[]): SinglePicture[] {
  const keys: Record<number, string> = {};
  const keyAt = (scale: number) => {
    keys[scale] ??= hashOf(
      HOW,
      name,
      ...sprites.map(sprite => JSON.stringify({ ...sprite, key: drawn(sprite, scale).key })),
    );
    return keys[scale];
  };
  const part = (scale: number, file: 'json' | 'picture') => () => {
    const bytes = async () => {
      const make = async () => Buffer.from(JSON.stringify(await pack(name, sprites, scale)));
      const both = await cached(`${keyAt(scale)}.json`, make);
      return Buffer.from(JSON.parse(both.toString())[file], file === 'picture' ? 'base64' : 'utf8');
    };
    return { key: hashOf(keyAt(SCALE), keyAt(SMALL_SCALE)), bytes };
  };
  const files = (folder: string, scale: number) => [
    { path: `${folder}/${name}.json`, draw: part(scale, 'json') },
    { path: `${folder}/${name}.png`, draw: part(scale, 'picture') },
  ];
  return [...files('atlas', SCALE), ...files('atlas/small', SMALL_SCALE)];
}

async function pack(name: string, sprites: Sprite[], scale: number) {
  const places = (await Promise.all(sprites.map(sprite => decode(sprite, scale)))).map(
    (picture): Place => ({
      x: 0,
      y: 0,
      width: picture.width + 2 * MARGIN,
      height: picture.height + 2 * MARGIN,
      picture,
    }),
  );
  const tooLarge = places.find(({ width, height }) => Math.max(width, height) > PAGE);
  if (tooLarge) throw new Error(`art: "${tooLarge.picture.sprite.name}" is larger than a page of the atlas "${name}"`);
  const page = closest(places);
  if (!page) throw new Error(`art: the atlas "${name}" is full, give some of its pictures another one`);
  const { width, height, rects } = page;
  const pixels = Buffer.alloc(width * height * 4);
  for (const { x, y, picture } of rects) paste(pixels, width, picture, x + MARGIN, y + MARGIN);
  const isPainted = sprites.some(sprite => sprite.isPainted);
  const isShaded = scale < SCALE && sprites.every(sprite => sprite.isShaded);
  const picture = isPainted ? await paint(pixels, width, height) : await compress(pixels, width, height, isShaded);
  return { json: spriteSheet(width, height, rects), picture: picture.toString('base64') };
}

/** Below this size a page keeps all its colours: it would save little, and soft light would turn grainy. */
const SMALL = 64 * 1024;
/** Nothing larger gets as small as that, and trying takes seconds. */
const SMALL_PIXELS = 512 * 512;

const paint = (pixels: Buffer, width: number, height: number) =>
  sharp(pixels, { raw: { width, height, channels: 4 } })
    .webp({ quality: 62, alphaQuality: 80, smartSubsample: true, effort: 6 })
    .toBuffer();

async function compress(pixels: Buffer, width: number, height: number, isShaded: boolean) {
  const page = sharp(pixels, { raw: { width, height, channels: 4 } });
  if (width * height <= SMALL_PIXELS) {
    const full = await page.clone().webp({ lossless: true }).toBuffer();
    if (full.length < SMALL) return full;
  }
  if (isShaded) return page.webp({ quality: 80, alphaQuality: 50 }).toBuffer();
  // Stretched edges would show what a lossy picture makes of them. Half the dithering hides all bands.
  const few = await page.png({ palette: true, quality: 95, effort: 7, dither: 0.5 }).toBuffer();
  return sharp(few).webp({ lossless: true }).toBuffer();
}
