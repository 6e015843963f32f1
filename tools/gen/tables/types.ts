/*
 * Writes the source text of TypeScript interfaces: one for the rows of each table, then Refs,
 * which leads from a table's name to its row type. Column types are read off the cells.
 */
import type { Cell, Source } from './source.ts';

/** An interface for the rows of each table, so that a wrong column does not compile. */
export function typesOf(sources: Source[]) {
  const rows = sources.map(({ name, columns, rows }) => {
    const fields = columns.map((column, i) => `  ${column}: ${typeOf(rows, i)};`);
    return `export interface ${name} {\n${fields.join('\n')}\n}`;
  });
  const tables = sources.map(({ name, file }) => {
    // A table split by row is found under numbered names such as StepRef_2, hence the pattern.
    return typeof file === 'function' ? `  [name: \`${name}_\${number}\`]: ${name};` : `  ${name}: ${name};`;
  });
  return `${rows.join('\n\n')}\n\nexport interface Refs {\n${tables.join('\n')}\n}\n`;
}

function typeOf(rows: Cell[][], column: number) {
  // Empty cells are a kind apart, so a column of 5 and '' becomes number | '' and not number |
  // string.
  const kinds = new Set(rows.map(row => (row[column] === '' ? 'empty' : typeof row[column])));
  if (kinds.has('string')) return kinds.has('number') ? 'number | string' : 'string';
  if (kinds.has('number')) return kinds.has('empty') ? "number | ''" : 'number';
  return 'string';
}
