import { type Renderer, Texture, TextureSource } from '../pixi';
import { recall } from '../recall';
import type { TextFormat } from './TextStyles';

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

const SIDE = 1024;
const MOST_PAGES = 6;
/** Where letters stand in a line as high as the font size. */
export const BASELINE = 0.88;
const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F/u;

/** A picture full of characters. */
class Page {
  readonly texture = new Texture({ source: new TextureSource({ width: SIDE, height: SIDE, label: 'glyphs' }) });
  readonly pen: CanvasRenderingContext2D;
  private shelves: { y: number; height: number; x: number }[] = [];
  private floor = 0;
  private dirty: { x: number; y: number; right: number; bottom: number } | null = null;

  constructor() {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = SIDE;
    this.pen = canvas.getContext('2d', { willReadFrequently: true })!;
    this.pen.lineJoin = 'round';
  }

  /** A free place, or nothing when the page is full. */
  take(width: number, height: number) {
    const tall = Math.ceil(height / 8) * 8;
    let shelf = this.shelves.find(row => row.height === tall && row.x + width <= SIDE);
    if (!shelf) {
      if (this.floor + tall > SIDE) return null;
      shelf = { y: this.floor, height: tall, x: 0 };
      this.shelves.push(shelf);
      this.floor += tall;
    }
    const place = { x: shelf.x, y: shelf.y };
    shelf.x += width;
    this.soil(place.x, place.y, width, height);
    return place;
  }

  private soil(x: number, y: number, width: number, height: number) {
    const old = this.dirty ?? { x, y, right: 0, bottom: 0 };
    this.dirty = {
      x: Math.min(old.x, x),
      y: Math.min(old.y, y),
      right: Math.max(old.right, x + width),
      bottom: Math.max(old.bottom, y + height),
    };
  }

  /** After the graphics card lost its memory everything has to go there again. */
  soilAll() {
    this.soil(0, 0, SIDE, Math.max(this.floor, 1));
  }

  /** Sends only the changed part to the graphics card. */
  upload({ gl, texture }: Renderer) {
    if (!this.dirty) return;
    const { x, y, right, bottom } = this.dirty;
    this.dirty = null;
    texture.unbind(this.texture);
    texture.bind(this.texture, 0);
    gl.texSubImage2D(
      gl.TEXTURE_2D,
      0,
      x,
      y,
      gl.RGBA,
      gl.UNSIGNED_BYTE,
      this.pen.getImageData(x, y, right - x, bottom - y),
    );
  }

  destroy() {
    this.texture.destroy(true);
  }
}

/** All characters on screen. Each is drawn once, in white, and tinted; so changing a text costs next to nothing. */
export class Glyphs {
  /** Device pixels of a design pixel. */
  static scale = 1;
  /** Texts laid out for an older generation have to be laid out again. */
  static generation = 1;

  private static pages: Page[] = [];
  private static glyphs = new Map<string, Map<string, Glyph | null>>();
  private static advances = new Map<string, Map<string, number>>();
  private static ruling: CanvasRenderingContext2D | null = null;

  static measure = (char: string, { font, size }: TextFormat) => {
    const widths = recall(Glyphs.advances, font, () => new Map<string, number>());
    return size * recall(widths, char, () => Glyphs.rule(char, font));
  };

  private static rule(char: string, font: string) {
    // Without a browser letters are half as wide as Chinese characters.
    if (typeof document === 'undefined') return char.charCodeAt(0) < 0x2000 ? 0.5 : 1;
    return Glyphs.ruler(font, 100).measureText(char).width / 100;
  }

  private static ruler(font: string, size: number) {
    Glyphs.ruling ??= document.createElement('canvas').getContext('2d')!;
    Glyphs.ruling.font = `bold ${size}px ${font}, sans-serif`;
    return Glyphs.ruling;
  }

  /** The drawn character, its outline when `stroke` is set, or nothing for a blank. */
  static get(char: string, { font, size }: TextFormat, stroke: number) {
    const glyphs = recall(Glyphs.glyphs, `${font}|${size}|${stroke}`, () => new Map<string, Glyph | null>());
    return recall(glyphs, char, () => Glyphs.draw(char, font, size, stroke));
  }

  private static draw(char: string, font: string, size: number, stroke: number): Glyph | null {
    if (!char.trim()) return null;
    const { scale } = Glyphs;
    const ruler = Glyphs.ruler(font, size * scale);
    const box = ruler.measureText(char);
    const edge = Math.ceil((stroke * scale) / 2) + 1;
    const left = Math.ceil(box.actualBoundingBoxLeft) + edge;
    const above = Math.ceil(box.actualBoundingBoxAscent) + edge;
    const width = left + Math.ceil(box.actualBoundingBoxRight) + edge;
    const height = above + Math.ceil(box.actualBoundingBoxDescent) + edge;
    const { page, x, y } = Glyphs.place(width, height);
    const { pen } = page;
    pen.font = ruler.font;
    pen.fillStyle = pen.strokeStyle = '#FFFFFF';
    if (stroke) {
      pen.lineWidth = stroke * scale;
      pen.strokeText(char, x + left, y + above);
    }
    pen.fillText(char, x + left, y + above);
    return {
      page,
      x: -left / scale,
      y: (Math.round(size * BASELINE * scale) - above) / scale,
      width: width / scale,
      height: height / scale,
      u0: x / SIDE,
      v0: y / SIDE,
      u1: (x + width) / SIDE,
      v1: (y + height) / SIDE,
      coloured: EMOJI.test(char) && isColoured(pen.getImageData(x, y, width, height).data),
    };
  }

  private static place(width: number, height: number) {
    for (const page of Glyphs.pages) {
      const place = page.take(width, height);
      if (place) return { page, ...place };
    }
    if (Glyphs.pages.length >= MOST_PAGES) Glyphs.renew();
    const page = new Page();
    Glyphs.pages.push(page);
    return { page, ...page.take(width, height)! };
  }

  /** Forgets all characters: another size of the screen, a font that arrived, or too many pages. */
  static renew() {
    const old = Glyphs.pages;
    Glyphs.pages = [];
    Glyphs.glyphs.clear();
    Glyphs.advances.clear();
    Glyphs.generation++;
    Glyphs.onRenew();
    // The texts on screen let go of the old pages when they are next drawn.
    if (old.length) setTimeout(() => old.map(page => page.destroy()), 1000);
  }

  /** Set by the stage: has all texts laid out again. */
  static onRenew: () => void = () => {};

  static upload(renderer: Renderer) {
    for (const page of Glyphs.pages) page.upload(renderer);
  }

  static restore() {
    for (const page of Glyphs.pages) page.soilAll();
  }
}

/** Some devices have emoji without colours; they are tinted like letters. */
function isColoured(pixels: Uint8ClampedArray) {
  for (let at = 0; at < pixels.length; at += 4) if (pixels[at + 3] && pixels[at] !== pixels[at + 2]) return true;
  return false;
}
