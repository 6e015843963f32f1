import { type Renderer, Texture, TextureSource } from '../pixi';

export const SIDE = 1024;
/** Heights of shelves. */
const STEP = 8;

/** Characters of about the same height side by side. The canvas goes to the graphics card as it is, which is quickest. */
class Shelf {
  readonly pen: CanvasRenderingContext2D;
  private end = 0;
  stale = false;

  constructor(
    readonly y: number,
    readonly height: number,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = SIDE;
    canvas.height = height;
    this.pen = canvas.getContext('2d', { willReadFrequently: true })!;
    this.pen.lineJoin = 'round';
    this.pen.fillStyle = this.pen.strokeStyle = '#FFFFFF';
  }

  hasRoom(width: number, height: number) {
    return this.height === height && this.end + width <= SIDE;
  }

  /** The left edge of a free place. */
  take(width: number) {
    this.stale = true;
    this.end += width;
    return this.end - width;
  }
}

/** A texture full of characters. */
export class Page {
  readonly texture = new Texture({ source: new TextureSource({ width: SIDE, height: SIDE, label: 'glyphs' }) });
  private shelves: Shelf[] = [];
  private end = 0;

  /** A shelf with a free place, or nothing when the page is full. */
  shelfFor(width: number, height: number) {
    const tall = Math.ceil(height / STEP) * STEP;
    const known = this.shelves.find(shelf => shelf.hasRoom(width, tall));
    if (known || this.end + tall > SIDE) return known;
    const shelf = new Shelf(this.end, tall);
    this.shelves.push(shelf);
    this.end += tall;
    return shelf;
  }

  /** After the graphics card lost its memory everything has to go there again. */
  restore() {
    for (const shelf of this.shelves) shelf.stale = true;
  }

  /** Sends what is new to the graphics card. */
  upload({ gl, texture }: Renderer) {
    const stale = this.shelves.filter(shelf => shelf.stale);
    if (!stale.length) return;
    texture.unbind(this.texture);
    texture.bind(this.texture, 0);
    for (const shelf of stale) {
      gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, shelf.y, gl.RGBA, gl.UNSIGNED_BYTE, shelf.pen.canvas);
      shelf.stale = false;
    }
  }

  /** Texture coordinates of a place. */
  static uv(x: number, y: number, width: number, height: number) {
    return { u0: x / SIDE, v0: y / SIDE, u1: (x + width) / SIDE, v1: (y + height) / SIDE };
  }

  destroy() {
    this.texture.destroy(true);
  }
}
