import { NOTHING_DONE } from '../../../server/stats.ts';
import type { Cell, Source } from './source.ts';

/** Columns that name a row of another table, by its first column. */
const NAMES: Record<string, { table: 'FunctionOpenRef' | 'GetAwayRef' | 'ItemRef' | 'ProductRef'; thing: string }> = {
  fnId: { table: 'FunctionOpenRef', thing: 'function' },
  way: { table: 'GetAwayRef', thing: 'jump' },
  targetLocation: { table: 'GetAwayRef', thing: 'jump' },
  productId: { table: 'ProductRef', thing: 'product' },
  points: { table: 'ItemRef', thing: 'item' },
};
export const NAMED_TABLES = [...new Set(Object.values(NAMES).map(({ table }) => table))];

/** Cells that name a function, a jump, a product or an item which does not exist, or a figure that nothing counts. */
export function nameFaults(sources: Source[]) {
  const ids = new Map(sources.map(({ name, rows }) => [name, new Set(rows.map(([id]) => `${id}`))]));
  const isCounted = (stat: string, own: string[]) =>
    stat in NOTHING_DONE || own.includes(stat) || !!ids.get('ItemRef')?.has(stat);

  const faultOf = (column: string, cell: Cell, own: string[] = []) => {
    // What grows with the player counts in hundredths.
    if (column === 'stat') return isCounted(`${cell}`.replace(/%$/, ''), own) ? '' : `nothing counts "${cell}"`;
    const { table, thing } = NAMES[column] ?? {};
    return table && ids.get(table)?.has(`${cell}`) === false ? `there is no ${thing} ${cell}` : '';
  };
  return sources.flatMap(({ at, columns, rows, ownStats }) =>
    rows.flatMap((row, r) =>
      columns.flatMap((column, c) => {
        const fault = row[c] && faultOf(column, row[c], ownStats);
        return fault ? `${at}: row ${r + 1} (${row[0]}), column ${column}: ${fault}` : [];
      }),
    ),
  );
}
