// Some tables have words of their own for what all activities have alike. They bear them between server and client only.

type Row = Record<string, unknown>;

/** A column as it travels, and those of which it is made. */
interface Column {
  name: string;
  own: readonly string[];
  write(row: Row): unknown;
  read(cell: string): Row;
}

const named = (name: string, own: string): Column => ({
  name,
  own: [own],
  write: row => row[own],
  read: cell => ({ [own]: cell }),
});

const CONDITION: Column = {
  name: 'finishCondition',
  own: ['stat', 'targetValue'],
  write: ({ stat, targetValue: target }) => JSON.stringify({ stat, target }),
  read(cell) {
    const { stat, target } = JSON.parse(cell);
    return { stat, targetValue: Number(target) };
  },
};

/** So much of an item is to be held. */
const HOLDING: Column = {
  name: 'needActive',
  own: ['stat', 'targetValue'],
  write: ({ stat, targetValue }) => `1_${stat}_${targetValue}`,
  read(cell) {
    const [, stat, count] = cell.split('_');
    return { stat, targetValue: Number(count) };
  },
};

const COLUMNS: Record<string, readonly Column[] | undefined> = {
  furnitureLotteryShopRef: [named('count', 'limit')],
  glazedPagodaTaskRef: [CONDITION],
  growFundTaskRef: [named('count', 'targetValue')],
  sevenDayActiveRef: [HOLDING],
  sevenDayGoalShopRef: [
    named('sevenDayGoalShopRefId', 'refId'),
    named('realPrice', 'cost'),
    named('canPayCount', 'limit'),
  ],
  sevenDayGoalTaskRef: [named('sevenDayGoalTaskRefId', 'refId'), CONDITION],
};

function leave(row: Row, { name, own, write }: Column) {
  const rest = Object.entries(row).filter(([column]) => !own.includes(column));
  return { ...Object.fromEntries(rest), [name]: write(row) };
}

function arrive(row: Row, { name, read }: Column) {
  const { [name]: cell, ...rest } = row;
  return { ...rest, ...read(cell as string) };
}

const change = (tables: Record<string, object[]>, how: (row: Row, column: Column) => Row) =>
  Object.fromEntries(
    Object.entries(tables).map(([table, rows]) => {
      const columns = COLUMNS[table];
      return [table, columns ? rows.map(row => columns.reduce(how, row as Row)) : rows];
    }),
  );

/** The tables of an activity as the server sends them, and as the client reads them. */
export const tablesToSend = (tables: Record<string, object[]>) => change(tables, leave);
export const tablesFrom = (tables: Record<string, object[]>) => change(tables, arrive);
