/** A cost or reward cell of the tables with all its counts so many times; parts are cut off. */
export const timesCell = (cell: string, times: number) =>
  cell.replace(/_(\d+)(?=,|$)/g, (_, count) => `_${Math.floor(Number(count) * times)}`);
