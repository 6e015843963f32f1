import { readFileSync } from 'node:fs';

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
