import type { Refs } from '@gen/refs';
import { RefTableMgr, type TableName } from './RefTableMgr';

type Keys<Row, Columns extends (keyof Row)[]> = { [I in keyof Columns]: Row[Columns[I]] };

interface Table<Row> {
  rows: readonly Row[];
  /** A look-up by one column, or by several together. */
  by<Columns extends (keyof Row & string)[]>(...columns: Columns): (...keys: Keys<Row, Columns>) => Row | undefined;
}

/**
 * Serves the rows of one table of the main file, under the names by which the game asks for them:
 *
 *     export const ItemTypeRefMgr = refMgr('ItemTypeRef', ({ by }) => ({ getItemTypeRefById: by('id') }));
 *
 * The manager is `ItemTypeRefMgr.it`. It is made on first use: by then the tables are there.
 */
export function refMgr<Name extends TableName, Mgr extends object>(
  name: Name,
  make: (table: Table<Refs[Name]>) => Mgr,
) {
  let made: Mgr | undefined;
  return {
    get it() {
      made ??= make(tableOf(name));
      return made;
    },
  };
}

function tableOf<Name extends TableName>(name: Name): Table<Refs[Name]> {
  const rows = RefTableMgr.it.gain(name);
  if (!rows) throw new Error(`${name} was asked for before the tables were loaded`);
  return {
    rows,
    by(...columns) {
      const dict = RefTableMgr.it.gainDict(name, columns.map(column => `\${${column}}`).join('_'));
      return (...keys) => dict.get(keys.length > 1 ? keys.join('_') : (keys[0] as string | number));
    },
  };
}

const singles = new Map<new () => object, object>();

/** The one instance of a class, made on first use. */
export function single<Mgr extends object>(ctor: new () => Mgr) {
  if (!singles.has(ctor)) singles.set(ctor, new ctor());
  return singles.get(ctor) as Mgr;
}
