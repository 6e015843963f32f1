import { readdirSync, readFileSync } from 'node:fs';
import { hashOf } from './cache.ts';

const FOLDER = 'gen/public/res/ref/';

type Cell = string | number;
type Row = Record<string, Cell>;

let packed: Record<string, [columns: number, ...Cell[]]> | undefined;
const used = new Set<string>();

function tables() {
  packed ??= Object.assign({}, ...readdirSync(FOLDER).map(file => JSON.parse(readFileSync(FOLDER + file, 'utf8'))));
  return packed!;
}

/** The rows of a config table. Pictures that follow from it are drawn anew when it changes. */
export function table(name: string): Row[] {
  used.add(name);
  return rowsOf(name);
}

function rowsOf(name: string): Row[] {
  const [width, ...cells] = tables()[name] ?? [0];
  const columns = cells.slice(0, width);
  return Array.from({ length: width && cells.length / width - 1 }, (_, row) =>
    Object.fromEntries(columns.map((column, i) => [column, cells[(row + 1) * width + i]!])),
  );
}

/** The cells of all columns of that name, and where each stands. */
export const columnOf = (column: string): [at: string, cell: Cell][] =>
  Object.entries(tables())
    .filter(([, [width, ...cells]]) => cells.slice(0, width).includes(column))
    .flatMap(([name]) =>
      rowsOf(name).map(row => [`${name}: row ${Object.values(row)[0]}, column ${column}`, row[column]!]),
    );

export const tablesUsed = () => [...used].sort();

export const hashOfTables = (names: string[]) => hashOf(...names.map(name => JSON.stringify(tables()[name] ?? [])));
