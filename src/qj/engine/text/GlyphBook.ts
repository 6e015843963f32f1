import { recall } from '@/qj/util/recall';
import type { Renderer } from '../pixi';
import { Page, SIDE } from './Page';
import { familiesOf } from './TextStyles';

/** A drawn character: where it is on its page, and where it goes beside the pen, in design pixels. */
export interface Glyph {
  page: Page;
  x: number;
  y: number;
  width: number;
  height: number;
  u0: number;
  v0: number;
  u1: number;
  v1: number;
  /** Emoji keep their own colours. */
  coloured: boolean;
}

/** Where letters stand in a line as high as the font size. */
export const BASELINE = 0.88;
const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F/u;

/** A part of a picture that stands in texts like a letter. */
export interface Picture {
  sheet: CanvasImageSource;
  x: number;
  y: number;
  size: number;
}

/** By their characters, which are of those that Unicode leaves to private use. */
export const pictures = new Map<string, Picture>();
export const isPicture = (char: string) => char.length === 1 && char >= '\uE000' && char <= '\uF8FF';
/** Pictures are somewhat larger than letters, in parts of the font size. */
export const PICTURE_SIZE = 1.3;

/** Chinese characters fill a square, unless marks stand on them. To measure one takes as long as to draw it. */
export const isSquare = (char: string) => char.length === 1 && char >= '\u4E00' && char <= '\u9FFF';
const SQUARE = [0.01, BASELINE, 1.03, 1 - BASELINE];

let pen: CanvasRenderingContext2D | undefined;

const fontOf = (font: string, size: number) => `bold ${size}px ${familiesOf(font)}`;

export function measure(char: string, font: string, size: number) {
  pen ??= document.createElement('canvas').getContext('2d')!;
  pen.font = fontOf(font, size);
  return pen.measureText(char);
}

type Ink = [left: number, above: number, right: number, below: number];

/** In parts of the font size. Marks can be piled up without end, over the lines of others. */
const HIGHEST = 1.5;

/** How far a character reaches from the pen. */
function inkOf(char: string, font: string, size: number): Ink {
  if (isSquare(char)) return SQUARE.map(way => way * size) as Ink;
  const box = measure(char, font, size);
  return [
    box.actualBoundingBoxLeft,
    Math.min(box.actualBoundingBoxAscent, size * HIGHEST),
    box.actualBoundingBoxRight,
    Math.min(box.actualBoundingBoxDescent, size * HIGHEST),
  ];
}

/** Characters drawn for one size of the screen and one set of fonts. */
export class GlyphBook {
  readonly pages: Page[] = [];
  private glyphs = new Map<string, Map<string, Glyph | null>>();

  /** `scale`: device pixels of a design pixel. */
  constructor(private scale: number) {}

  /** The drawn character, its outline when `stroke` is set, or nothing for a blank. */
  get(char: string, font: string, size: number, stroke: number) {
    const glyphs = recall(this.glyphs, `${font}|${size}|${stroke}`, () => new Map<string, Glyph | null>());
    return recall(glyphs, char, () => this.draw(char, font, size, stroke));
  }

  private draw(char: string, font: string, size: number, stroke: number): Glyph | null {
    if (isPicture(char)) return stroke ? null : this.drawPicture(char, size);
    if (!char.trim()) return null;
    const { scale } = this;
    const edge = Math.ceil((stroke * scale) / 2) + 1;
    const [left, above, right, below] = inkOf(char, font, size * scale).map(way => Math.ceil(way) + edge) as Ink;
    const width = Math.min(left + right, SIDE);
    const height = Math.min(above + below, SIDE);
    const { page, shelf } = this.place(width, height);
    const { pen } = shelf;
    const x = shelf.take(width);
    pen.save();
    pen.beginPath();
    pen.rect(x, 0, width, height);
    pen.clip();
    pen.font = fontOf(font, size * scale);
    if (stroke) {
      pen.lineWidth = stroke * scale;
      pen.strokeText(char, x + left, above);
    }
    pen.fillText(char, x + left, above);
    pen.restore();
    return {
      page,
      x: -left / scale,
      y: (Math.round(size * BASELINE * scale) - above) / scale,
      width: width / scale,
      height: height / scale,
      ...Page.uv(x, shelf.y, width, height),
      coloured: EMOJI.test(char) && isColoured(pen.getImageData(x, 0, width, height).data),
    };
  }

  private drawPicture(char: string, size: number): Glyph | null {
    const picture = pictures.get(char);
    if (!picture) return null;
    const { scale } = this;
    const side = Math.round(size * PICTURE_SIZE * scale);
    const { page, shelf } = this.place(side + 1, side);
    const x = shelf.take(side + 1);
    shelf.pen.drawImage(picture.sheet, picture.x, picture.y, picture.size, picture.size, x, 0, side, side);
    const length = side / scale;
    const above = (size - length) / 2;
    return { page, x: 0, y: above, width: length, height: length, ...Page.uv(x, shelf.y, side, side), coloured: true };
  }

  private place(width: number, height: number) {
    for (const page of this.pages) {
      const shelf = page.shelfFor(width, height);
      if (shelf) return { page, shelf };
    }
    const page = new Page();
    this.pages.push(page);
    return { page, shelf: page.shelfFor(width, height)! };
  }

  upload(renderer: Renderer) {
    for (const page of this.pages) page.upload(renderer);
  }

  /** Everything that was drawn so far, to be drawn in another book. */
  *entries(): Generator<Parameters<GlyphBook['get']>> {
    for (const [look, glyphs] of this.glyphs) {
      const [font, size, stroke] = look.split('|') as [string, string, string];
      for (const char of glyphs.keys()) yield [char, font, Number(size), Number(stroke)];
    }
  }

  destroy() {
    for (const page of this.pages) page.destroy();
  }
}

/** Some devices have emoji without colours; they are tinted like letters. */
function isColoured(pixels: Uint8ClampedArray) {
  for (let at = 0; at < pixels.length; at += 4) if (pixels[at + 3] && pixels[at] !== pixels[at + 2]) return true;
  return false;
}
