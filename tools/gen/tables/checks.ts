/*
 * Finds faults in tables and returns them as messages, or an empty list when there are none. What
 * a table shows by itself, its shape, cells and keys, is looked at one table at a time. Rewards
 * need the whole list of tables, since the ids they name are looked up in ItemRef. Messages count
 * rows from 1.
 */
import type { Cell, Source } from './source.ts';

/** What is wrong with a table by itself, each fault with its row and column. */
export function faultsOf(source: Source) {
  const { at, columns, rows } = source;
  const faults: string[] = [];
  if (new Set(columns).size < columns.length) faults.push(`${at}: two columns have one name`);
  rows.forEach((row, i) => {
    const where = `${at}: row ${i + 1} (${row[0]})`;
    if (row.length !== columns.length) faults.push(`${where} has ${row.length} cells for ${columns.length} columns`);
    row.forEach((cell, c) => {
      const fault = cellFault(cell);
      if (fault) faults.push(`${where}, column ${columns[c]}: ${fault}`);
    });
  });
  return [...faults, ...keyFaults(source)];
}

/** Rows that can't be told apart. */
export function keyFaults({ at, columns, rows, key = columns.slice(0, 1) }: Source) {
  // Keeps the first row of an id, so if rows 1, 4 and 6 are alike, both 4 and 6 are said to clash
  // with row 1.
  const seen = new Map<string, number>();
  return rows.flatMap((row, i) => {
    const id = key.map(column => row[columns.indexOf(column)]).join('_');
    const first = seen.get(id);
    if (first === undefined) seen.set(id, i + 1);
    // With an empty key the rows all share one id, and they must not be reported for it.
    if (first === undefined || !key.length) return [];
    return `${at}: row ${i + 1} (${row[0]}), column ${key.join('+')}: ${id} is taken by row ${first}`;
  });
}

function cellFault(cell: Cell) {
  if (typeof cell === 'string') return '';
  if (typeof cell !== 'number') return `${JSON.stringify(cell)} is neither a number nor a text`;
  // Negative whole numbers pass too, while 1.5 and NaN do not.
  return Number.isSafeInteger(cell) ? '' : `${cell} is no whole number up to 2^53`;
}

/** "1_100011_5,1_100002_5": type, item, count. Alternatives by grade are joined by "#". */
const REWARD = /^\d+_\d+_\d+([,#]\d+_\d+_\d+)*$/;
const ITEM = 1;

/** Reward and cost cells that are malformed, or that name an item which does not exist. */
export function rewardFaults(sources: Source[]) {
  // Ids become text, as the parts of a split cell are text. Without ItemRef the set is empty.
  const items = new Set(sources.find(({ name }) => name === 'ItemRef')?.rows.map(([id]) => `${id}`));
  const faults: string[] = [];
  for (const { at, columns, rows } of sources) {
    columns.forEach((column, c) => {
      // The row number is kept beside the cell, because dropping numbers and empty cells shifts
      // the positions.
      const filled = rows.flatMap((row, r) => (typeof row[c] === 'string' && row[c] ? [{ r, cell: row[c] }] : []));
      // A column counts as rewards when at least half of its filled texts look like one: 3 of 5 is
      // enough, 2 of 5 is not. This return leaves only the one column.
      if (filled.filter(({ cell }) => REWARD.test(cell)).length * 2 < filled.length) return;
      for (const { r, cell } of filled) {
        for (const fault of rewardCellFaults(cell, items)) {
          faults.push(`${at}: row ${r + 1} (${rows[r]![0]}), column ${column}: ${fault}`);
        }
      }
    });
  }
  return faults;
}

function rewardCellFaults(cell: string, items: Set<string>) {
  if (!REWARD.test(cell)) return [`"${cell}" is no list of type_item_count`];
  // With no items known, only the form of the cell can be judged.
  if (!items.size) return [];
  const parts = cell.split(/[,#]/).map(part => part.split('_'));
  return parts
    .filter(([type, id]) => Number(type) === ITEM && !items.has(id!))
    .map(([, id]) => `there is no item ${id}`);
}
