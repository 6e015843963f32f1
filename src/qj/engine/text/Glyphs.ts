import { recall } from '@/qj/util/recall';
import { Frame } from '../Frame';
import type { Renderer } from '../pixi';
import { GlyphBook, isPicture, isSquare, measure, PICTURE_SIZE, type Picture, pictures } from './GlyphBook';
import type { TextFormat } from './TextStyles';

const MOST_PAGES = 6;
/** Milliseconds of a frame for drawing letters ahead. */
const SPARE_TIME = 3;

/** All characters on screen. Each is drawn once, in white, and tinted; so changing a text costs next to nothing. */
export class Glyphs {
  /** Device pixels of a design pixel. */
  static scale = 1;
  /** Texts laid out for an older generation have to be laid out again. */
  static generation = 1;
  /** Set by the stage: has all texts laid out again. */
  static onRenew: () => void = () => {};
  /** Set by who has pictures that stand in texts: called when one of them is to be drawn and none is there. */
  static loadPictures: () => void = () => {};

  private static book = new GlyphBook(1);
  private static renewal: () => void = () => {};
  private static advances = new Map<string, Map<string, number>>();

  static measure = (char: string, { font, size }: TextFormat) => {
    const widths = recall(Glyphs.advances, font, () => new Map<string, number>());
    return size * recall(widths, char, () => widthOf(char, font));
  };

  static get(char: string, { font, size }: TextFormat, stroke: number) {
    if (isPicture(char) && !pictures.size) Glyphs.loadPictures();
    return Glyphs.book.get(char, font, size, stroke);
  }

  /** Called between frames: within one, letters keep their places. */
  static makeRoom() {
    if (Glyphs.book.pages.length > MOST_PAGES) Glyphs.open(new GlyphBook(Glyphs.scale));
  }

  /** From now on these characters are pictures, in texts that are on screen already as well. */
  static addPictures(added: Iterable<[char: string, picture: Picture]>) {
    for (const [char, picture] of added) pictures.set(char, picture);
    Glyphs.renew();
  }

  /** The screen has another size. */
  static rescale(scale: number) {
    if (scale === Glyphs.scale) return;
    Glyphs.scale = scale;
    Glyphs.open(new GlyphBook(scale));
  }

  /** A font has arrived. The letters in use are drawn anew over several frames, then all texts change to them at once. */
  static renew() {
    // A book that was begun before has letters without this font.
    Frame.remove(Glyphs.renewal);
    const book = new GlyphBook(Glyphs.scale);
    const entries = Glyphs.book.entries();
    const step = () => {
      const end = performance.now() + SPARE_TIME;
      do {
        const { value, done } = entries.next();
        if (!done) book.get(...value);
        else return Glyphs.open(book);
      } while (performance.now() < end);
    };
    Glyphs.renewal = step;
    Frame.add(step);
  }

  private static open(book: GlyphBook) {
    Frame.remove(Glyphs.renewal);
    Glyphs.book.destroy();
    Glyphs.book = book;
    Glyphs.advances.clear();
    Glyphs.generation++;
    Glyphs.onRenew();
    Frame.redraw();
  }

  static upload(renderer: Renderer) {
    Glyphs.book.upload(renderer);
  }

  /** The graphics card has lost its memory. */
  static restore() {
    for (const page of Glyphs.book.pages) page.restore();
  }
}

function widthOf(char: string, font: string) {
  if (isPicture(char)) return PICTURE_SIZE;
  if (isSquare(char)) return 1;
  // Without a browser letters are half as wide as Chinese characters.
  if (typeof document === 'undefined') return char.charCodeAt(0) < 0x2000 ? 0.5 : 1;
  return measure(char, font, 100).width / 100;
}
