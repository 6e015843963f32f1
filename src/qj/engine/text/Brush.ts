import { Texture } from '../pixi';
import { type Painted, Quads } from '../Quads';
import { BASELINE, type Glyph } from './GlyphBook';
import { Glyphs } from './Glyphs';
import type { Line } from './layoutText';
import { tintOf } from './tint';

/** Room for texts grows by this many characters, so that counters and names change without a new batch. */
const STEP = 8;
const WHITE = 0xffffff;

type Spot = [x: number, y: number, width: number, height: number, glyph: Glyph | null];

interface Layer {
  texture: Texture;
  tint: number;
  spots: Spot[];
}

/** Turns lines of text into rectangles: first all outlines, then all letters, so that no outline covers its neighbour. */
export class Brush {
  private outlines: Layer[] = [];
  private letters: Layer[] = [];

  constructor(
    private node: Painted,
    private gray: boolean,
  ) {}

  line(line: Line, left: number, top: number) {
    const { scale } = Glyphs;
    // Whole device pixels keep letters sharp.
    const snap = (value: number) => Math.round(value * scale) / scale;
    const tallest = line.chars.reduce((size, { run }) => Math.max(size, run.size), 0);
    const baseline = top + (line.height - tallest) / 2 + tallest * BASELINE;
    for (const { char, run, x: offset, advance } of line.chars) {
      const x = snap(left + offset);
      const y = snap(baseline - run.size * BASELINE);
      const tint = tintOf(run.color, this.gray);
      const outline = run.stroke > 0 ? Glyphs.get(char, run, run.stroke) : null;
      if (outline) this.glyph(this.outlines, outline, x, y, tintOf(run.strokeColor, this.gray));
      const glyph = Glyphs.get(char, run, 0);
      if (glyph) this.glyph(this.letters, glyph, x, y, glyph.coloured ? WHITE : tint);
      if (run.underline)
        this.layer(this.letters, Texture.WHITE, tint).push([x, y + run.size + 1, advance + 1, 2, null]);
    }
  }

  private glyph(layers: Layer[], glyph: Glyph, x: number, y: number, tint: number) {
    const spots = this.layer(layers, glyph.page.texture, tint);
    spots.push([x + glyph.x, y + glyph.y, glyph.width, glyph.height, glyph]);
  }

  private layer(layers: Layer[], texture: Texture, tint: number) {
    const known = layers.find(layer => layer.texture === texture && layer.tint === tint);
    if (known) return known.spots;
    const spots: Spot[] = [];
    layers.push({ texture, tint, spots });
    return spots;
  }

  /** Hands the rectangles to the node; tells whether they need a new place in the batch. */
  finish() {
    const { quads } = this.node;
    let regroup = false;
    const layers = [...this.outlines, ...this.letters];
    for (const [index, { texture, tint, spots }] of layers.entries()) {
      quads[index] ??= new Quads(this.node, texture, 1);
      const target = quads[index];
      target.texture = texture;
      target.tint = tint;
      regroup = target.begin(spots.length, STEP) || regroup;
      for (const [x, y, width, height, glyph] of spots) {
        target.add(x, y, x + width, y + height, glyph?.u0 ?? 0, glyph?.v0 ?? 0, glyph?.u1 ?? 1, glyph?.v1 ?? 1);
      }
    }
    for (const unused of quads.slice(layers.length)) {
      unused.begin(0);
      // They still count as drawn, and their old page will be gone one day.
      unused.texture = layers[0]?.texture ?? Texture.EMPTY;
    }
    return regroup;
  }
}
