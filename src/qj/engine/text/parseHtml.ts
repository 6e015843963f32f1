/*
 * Turns markup into flat runs, each with its complete look. A single pass keeps a stack of open
 * tags, whose top is the look of the text that follows; `change` adds what a tag sets to the look
 * around it.
 */
import type { Run } from './layoutText';
import type { TextFormat } from './TextStyles';

/**
 * A `<` that begins no tag is matched as text, as in "3 < 5".
 */
const TOKEN = /<(\/?)([a-z0-9]+)([^>]*)>|([^<]+|<)/gi;
const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: ' ', '#39': "'" };

type Look = Omit<Run, 'text'>;

/** Reads the little HTML of the texts: `span`, `font` and `a` with colour, size and link, `b`, `u`, `br`, `p`. */
export function parseHtml(html: string, format: TextFormat): Run[] {
  const runs: Run[] = [];
  const open: { tag: string; look: Look }[] = [];
  const look = () => open.at(-1)?.look ?? format;
  for (const [, closing, name, attributes, text] of html.matchAll(TOKEN)) {
    const tag = name?.toLowerCase();
    if (text !== undefined) runs.push({ ...look(), text: plain(text) });
    else if (tag === 'br' || (tag === 'p' && closing)) runs.push({ ...look(), text: '\n' });
    else if (closing) {
      // Tags opened inside this one end with it; a closing tag without a partner is ignored.
      const at = open.findLastIndex(element => element.tag === tag);
      if (at >= 0) open.length = at;
    } else if (!attributes!.endsWith('/')) open.push({ tag: tag!, look: { ...look(), ...change(tag!, attributes!) } });
  }
  return runs;
}

function change(tag: string, attributes: string): Partial<Look> {
  const look: Partial<Look> = {};
  // Reads both `color="…"` and `color:…`. The separator before the name keeps `background-color`
  // from passing for `color`.
  const value = (name: string) =>
    new RegExp(`(?:^|[\\s;"'])${name}\\s*[:=]\\s*["']?([^"';]+)`, 'i').exec(attributes)?.[1]?.trim();
  const color = value('color');
  if (color?.startsWith('#')) look.color = color;
  const size = Number.parseInt(value('font-size') ?? value('size') ?? '', 10);
  // A line height made for the old size would not suit; 0 has it follow the new one.
  if (size) Object.assign(look, { size, lineHeight: 0 });
  if (tag === 'u') look.underline = true;
  const link = value('href');
  if (link) look.link = link;
  return look;
}

const plain = (text: string) =>
  text.replace(/&(#?\w+);/g, (whole, name: string) => ENTITIES[name] ?? whole).replace(/[\r\n]+/g, '');
