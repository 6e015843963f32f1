import type { TextFormat } from './TextStyles';

/** A piece of text in one look. */
export interface Run extends TextFormat {
  text: string;
  link?: string;
  underline?: boolean;
}

interface PlacedChar {
  char: string;
  run: Run;
  x: number;
  advance: number;
}

export interface Line {
  chars: PlacedChar[];
  width: number;
  height: number;
}

export type Measure = (char: string, format: TextFormat) => number;

/** Text never shrinks below this; what is still too long is cut. */
const SMALLEST = 20;

const CHARACTERS =
  /\p{RI}\p{RI}|\p{Extended_Pictographic}(?:\uFE0F|\p{EMod}|\u200D\p{Extended_Pictographic})*|[\s\S]\p{M}*/gu;
const CLOSING = /^[，。！？、；：）》】」』”’…,.!?;:)%\]}]/u;
const OPENING = /^[（《【「『“‘([{]/u;
const LATIN = /^[\p{Script=Latin}\p{N}'&+\-_.,:%/]/u;

const characters = (text: string) => text.match(CHARACTERS) ?? [];

function mayBreak(before: string, after: string) {
  if (before === ' ') return true;
  if (CLOSING.test(after) || OPENING.test(before) || after === ' ') return false;
  return !(LATIN.test(before) && LATIN.test(after));
}

/** Splits runs into lines no wider than `width`, as Chinese typesetting wants it. */
export function breakLines(runs: Run[], width: number, measure: Measure): Line[] {
  const lines: Line[] = [];
  let chars: PlacedChar[] = [];
  let x = 0;
  const finish = (run: Run) => {
    const tallest = Math.max(...chars.map(char => lineHeight(char.run)), chars.length ? 0 : lineHeight(run));
    lines.push({ chars, width: x, height: tallest });
  };
  for (const run of runs) {
    for (const char of characters(run.text)) {
      if (char === '\n') {
        finish(run);
        chars = [];
        x = 0;
        continue;
      }
      const advance = measure(char, run);
      if (x + advance > width + 0.01 && chars.length && char !== ' ') {
        let at = chars.length;
        while (at > 0 && !mayBreak(chars[at - 1]!.char, chars[at]?.char ?? char)) at--;
        // A word longer than the line is broken where the line ends.
        if (at === 0) at = chars.length;
        const rest = chars.slice(at);
        chars = chars.slice(0, at);
        x = rest[0]?.x ?? x;
        finish(run);
        const shift = x;
        chars = rest.map(moved => ({ ...moved, x: moved.x - shift }));
        x = chars.reduce((sum, moved) => sum + moved.advance, 0);
      }
      chars.push({ char, run, x, advance });
      x += advance;
    }
  }
  if (runs.length) finish(runs.at(-1)!);
  return lines;
}

const lineHeight = (format: TextFormat) => format.lineHeight || Math.round(format.size * 1.3);

export const textWidth = (lines: Line[]) => lines.reduce((widest, line) => Math.max(widest, line.width), 0);
export const textHeight = (lines: Line[]) => lines.reduce((sum, line) => sum + line.height, 0);

/** No character stands alone in the last line: the lines before it give it company. */
function breakParagraph(runs: Run[], width: number, measure: Measure) {
  const lines = breakLines(runs, width, measure);
  const isLonely = ({ chars }: Line) => chars.filter(({ char }) => !CLOSING.test(char)).length === 1;
  if (lines.length < 2 || !isLonely(lines.at(-1)!)) return lines;
  // Less than the box: with room left in it, no line would give up a character.
  const narrower = breakLines(runs, textWidth(lines) - 1, measure);
  return narrower.length === lines.length && !isLonely(narrower.at(-1)!) ? narrower : lines;
}

/** Makes text fit its box: smaller letters first, an ellipsis when that is not enough. */
export function fitText(runs: Run[], width: number, height: number, wrap: boolean, measure: Measure): Line[] {
  const lay = (by: number) => {
    const sized = by ? runs.map(run => shrink(run, by)) : runs;
    return wrap ? breakParagraph(sized, width, measure) : breakLines(sized, Infinity, measure);
  };
  const fits = (lines: Line[]) => textWidth(lines) <= width + 0.01 && textHeight(lines) <= height + 0.01;
  const most = Math.max(...runs.map(run => run.size), SMALLEST) - SMALLEST;
  let lines = lay(0);
  if (fits(lines)) return lines;
  // A line's width follows its letters, so the first guess is close.
  let by = wrap ? 1 : Math.min(most, Math.floor(most - (most + SMALLEST) * (width / textWidth(lines)) + SMALLEST));
  for (by = Math.max(by, 1); by <= most; by++) {
    lines = lay(by);
    if (fits(lines)) return lines;
  }
  return cut(lines, width, height, measure);
}

const shrink = (run: Run, by: number): Run => {
  const size = Math.max(run.size - by, Math.min(run.size, SMALLEST));
  return { ...run, size, lineHeight: run.lineHeight && Math.round((run.lineHeight * size) / run.size) };
};

function cut(lines: Line[], width: number, height: number, measure: Measure) {
  const kept: Line[] = [];
  let used = 0;
  for (const line of lines) {
    if (kept.length && used + line.height > height + 0.01) break;
    used += line.height;
    kept.push(line);
  }
  return kept.map((line, index) => {
    const last = index === kept.length - 1 && kept.length < lines.length;
    return last || line.width > width + 0.01 ? ellipsis(line, width, measure) : line;
  });
}

function ellipsis(line: Line, width: number, measure: Measure): Line {
  const run = line.chars[0]?.run;
  if (!run) return line;
  const advance = measure('…', run);
  const chars = line.chars.filter(char => char.x + char.advance + advance <= width + 0.01);
  const last = chars.at(-1);
  const x = last ? last.x + last.advance : 0;
  return { ...line, chars: [...chars, { char: '…', run: last?.run ?? run, x, advance }], width: x + advance };
}
