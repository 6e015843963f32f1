import { readFileSync } from 'node:fs';
import { pick } from '@/qj/util/chance';

/** What the people of the city say and are, from `server/words/`: a line each, its fields by the names in the first line. */
export function readWords<Field extends string>(name: string) {
  const [head, ...lines] = readFileSync(new URL(`./words/${name}.tsv`, import.meta.url), 'utf8')
    .trimEnd()
    .split('\n');
  const fields = head!.split('\t');
  return lines.map(line => {
    const values = line.split('\t');
    return Object.fromEntries(fields.map((field, i) => [field, values[i] ?? ''])) as Record<Field, string>;
  });
}

/** One of the lines: any that is not among what people have heard, or the one that was heard longest ago. */
export function pickUnheard<Line extends { text: string }>(lines: readonly Line[], heard: readonly string[]) {
  const ages = lines.map(({ text }) => {
    const parts = text.split(/\{\w+\}/);
    return heard.findLastIndex(said => parts.every(part => said.includes(part)));
  });
  const oldest = Math.min(...ages);
  return pick(lines.filter((_, i) => ages[i] === oldest));
}
