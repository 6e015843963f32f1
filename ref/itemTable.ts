import items from './ItemRef.json' with { type: 'json' };

type Row = Record<string, string | number | undefined>;

const NUMBERS = ['group', 'redDot', 'useType'];

/** Further rows of the items' table. What a row doesn't name is empty. */
export const itemTable = (rows: readonly Row[]) => ({
  columns: items.columns,
  rows: rows.map(row => items.columns.map(column => row[column] ?? (NUMBERS.includes(column) ? 0 : ''))),
});
