export type Cell = number | string;

/** What a file of `ref/` says. */
export interface Table {
  columns: string[];
  rows: Cell[][];
  /** Columns that tell one row from another; the first one when nothing is said, none when empty. */
  key?: string[];
  /** A big or early table lives in a file of its own, or in several by row. Others share the main file. */
  file?: string | ((row: Cell[]) => string);
}

export interface Source extends Table {
  name: string;
  /** Where it was read from, for messages. */
  at: string;
  /** Figures that only the activity knows to which the table belongs. */
  ownStats?: string[];
}

/** A table in several files bears the name of each: `StepRef_2` in "StepRef_2". */
export function namesOfFile({ name, file = 'ref0' }: Source, row: Cell[]) {
  if (typeof file === 'string') return { file, table: name };
  return { file: file(row), table: file(row) };
}
