/*
 * Offers small builders of SVG markup and a class that gathers the gradients and clip paths they
 * refer to. A fill method stores its definition and returns a url(#...) text, which goes into a
 * shape as its fill; svg finally writes the stored definitions in front of the art. The art must
 * therefore be built with the same instance before svg runs.
 */
import { deep, light, mix } from '../brush.ts';

// Colours and soft volumes that the drawn rooms and squares share. Light comes from the upper left, shade turns to plum.

export { deep, light, mix };

/** Collects the gradients of one drawing; drawings in one page need different prefixes. */
export class Paint {
  /**
   * From the definition's text, with % in place of its id, to the id it was given.
   */
  private defs = new Map<string, string>();

  constructor(private prefix = 'p') {}

  /**
   * The same text gives the same id again, so equal fills are written once. Nothing is ever
   * removed, so the size of the map is a fresh number: p0, then p1.
   */
  private define(art: string) {
    const known = this.defs.get(art);
    if (known) return `url(#${known})`;
    const id = `${this.prefix}${this.defs.size}`;
    this.defs.set(art, id);
    return `url(#${id})`;
  }

  /**
   * Spreads the colours evenly: three lie at 0, 0.5 and 1. At least two are needed, since one
   * alone would give 0 / 0.
   */
  private stops = (colors: string[]) =>
    colors
      .map((color, i) => {
        const [hex, opacity] = color.split('/');
        const at = Math.round((i / (colors.length - 1)) * 100) / 100;
        // The opacity is still text here, so "0" counts as given and is written out.
        return `<stop offset="${at}" stop-color="${hex}"${opacity ? ` stop-opacity="${opacity}"` : ''}/>`;
      })
      .join('');

  /** From top to bottom; a colour may carry its opacity: "#ffffff/0.5". */
  fall(...colors: string[]) {
    return this.define(`<linearGradient id="%" x1="0" y1="0" x2="0" y2="1">${this.stops(colors)}</linearGradient>`);
  }

  glow(...colors: string[]) {
    return this.define(`<radialGradient id="%">${this.stops(colors)}</radialGradient>`);
  }

  /** A body lit from the upper left. */
  body(color: string, strength = 1) {
    // Strength scales both ends: 0.5 lightens by 0.17 and deepens by 0.1.
    const colors = [light(color, 0.34 * strength), color, deep(color, 0.2 * strength)];
    return this.define(`<linearGradient id="%" x1="0.1" y1="0" x2="0.9" y2="1">${this.stops(colors)}</linearGradient>`);
  }

  ball(color: string) {
    const colors = [light(color, 0.55), color, deep(color, 0.24)];
    return this.define(`<radialGradient id="%" cx="0.36" cy="0.3" r="0.78">${this.stops(colors)}</radialGradient>`);
  }

  /**
   * The result belongs in a clip-path attribute, not in a fill.
   */
  clip(outline: string) {
    return this.define(`<clipPath id="%"><path d="${outline}"/></clipPath>`);
  }

  svg(width: number, height: number, art: string) {
    const defs = [...this.defs].map(([text, id]) => text.replace('id="%"', `id="${id}"`)).join('');
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>${defs}</defs>${art}</svg>`;
  }
}

/**
 * SVG applies these from right to left: the art is scaled and turned about its own 0, 0 and only
 * then moved.
 */
export const at = (x: number, y: number, art: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x},${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${art}</g>`;
/**
 * `more` is put into the tag as it is, so it has to be complete attributes.
 */
export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
export const rect = (x: number, y: number, width: number, height: number, rx: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}" ${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
export const line = (d: string, color: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;
/** On the ground beneath a thing. */
export const shade = (x: number, y: number, rx: number, ry = rx * 0.2) => oval(x, y, rx, ry, '#7a3b2c', 'opacity=".2"');
export const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');
