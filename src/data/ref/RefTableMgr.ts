import type { Refs } from '@gen/refs';
import { Dictionary } from '@/qj/util/Dictionary';

export type TableName = keyof Refs;
type Cell = number | string;
/** A table file: each table is its column count, its column names, then the cells row after row. */
export type TableFile = Record<string, Cell[]>;

/** Holds the config tables. Rows are made when a table is first asked for, and shared by all readers. */
export class RefTableMgr {
  static readonly it = new RefTableMgr();

  /** Fetches a table file by its name; set by whoever starts the program. */
  readFile: (name: string) => Promise<TableFile> = name => Promise.reject(new Error(`No reader for table ${name}`));

  private readonly packed = new Map<string, Cell[]>();
  private readonly rows = new Map<string, object[]>();
  private readonly loading = new Map<string, Promise<void>>();

  /** Takes in a whole file, such as the main one. */
  async loadFile(name: string) {
    this.hold(await this.readFile(name));
  }

  hold(file: TableFile) {
    for (const [table, cells] of Object.entries(file)) {
      if (!this.rows.has(table)) this.packed.set(table, cells);
    }
  }

  /** Loads a table that lives in a file of its own. */
  loadSingleRef(name: string) {
    if (this.packed.has(name) || this.rows.has(name)) return Promise.resolve();
    const running = this.loading.get(name);
    if (running) return running;
    const load = this.loadFile(name).finally(() => this.loading.delete(name));
    this.loading.set(name, load);
    return load;
  }

  /** The rows in file order, or nothing while the table is not held. */
  gain<Name extends TableName>(name: Name) {
    const cells = this.packed.get(name);
    if (cells) {
      this.rows.set(name, toRows(cells));
      this.packed.delete(name);
    }
    return this.rows.get(name) as Refs[Name][] | undefined;
  }

  /** The rows keyed by a template such as "${refId}_${lv}". */
  gainDict<Name extends TableName>(name: Name, template: string) {
    return toDict(this.gain(name) ?? [], template);
  }

  /** Keys rows that did not come from a table file, such as those an activity brings along. */
  formatRefD1<Row extends object>(rows: Row[], field: keyof Row & string) {
    return toDict(rows, `\${${field}}`);
  }
}

function toRows(cells: Cell[]) {
  const width = cells[0] as number;
  const columns = cells.slice(1, 1 + width);
  const rows: object[] = [];
  for (let at = 1 + width; at < cells.length; at += width) {
    const row: Record<string, Cell> = {};
    for (let i = 0; i < width; i++) row[columns[i]!] = cells[at + i]!;
    rows.push(row);
  }
  return rows;
}

function toDict<Row extends object>(rows: Row[], template: string) {
  const dict = new Dictionary<Row>();
  for (const row of rows) {
    dict.set(
      template.replace(/\$\{(\w+)\}/g, (_, field) => String(row[field as keyof Row])),
      row,
    );
  }
  return dict;
}
