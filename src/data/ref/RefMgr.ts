import type { Refs } from '@gen/refs';
import type { Dictionary } from '@/qj/util/Dictionary';
import { RefTableMgr, type TableName } from './RefTableMgr';

/**
 * Serves the rows of one table of the main file. A manager names its table and the columns of its key:
 *
 *     export class ItemRefMgr extends RefMgr<'ItemRef'> {
 *       static get it() { return single(ItemRefMgr); }
 *       constructor() { super('ItemRef', 'refId'); }
 *       getItemRefById(refId: number) { return this.dict.get(refId); }
 *     }
 */
export abstract class RefMgr<Name extends TableName> {
  protected readonly rows: readonly Refs[Name][];
  /** Several key columns are joined: "3_12". */
  protected readonly dict: Dictionary<Refs[Name]>;

  constructor(table: Name, ...key: (keyof Refs[Name] & string)[]) {
    const rows = RefTableMgr.it.gain(table);
    if (!rows) throw new Error(`${table} was asked for before the tables were loaded`);
    this.rows = rows;
    this.dict = RefTableMgr.it.gainDict(table, key.map(column => `\${${column}}`).join('_'));
  }
}

const singles = new Map<new () => object, object>();

/** The one instance of a manager, made on first use: by then the tables are there. */
export function single<Mgr extends object>(ctor: new () => Mgr) {
  if (!singles.has(ctor)) singles.set(ctor, new ctor());
  return singles.get(ctor) as Mgr;
}
