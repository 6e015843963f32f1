/** Where the lines of a list begin. A line holds the cells that stand side by side. */
export interface Lines {
  readonly count: number;
  /** With `count` itself: where the last line ends. */
  start(line: number): number;
  /** The line at a position, within the list. */
  at(position: number): number;
}

/** Lines of one size. */
export function evenLines(count: number, size: number): Lines {
  return {
    count,
    start: line => line * size,
    at: position => Math.min(Math.max(Math.floor(position / size), 0), Math.max(count - 1, 0)),
  };
}

/** First line and number of lines in sight. At the end of the list the number stays, so that cells only change places. */
export function linesInSight(lines: Lines, position: number, viewSize: number) {
  if (!lines.count) return { first: 0, size: 0 };
  const first = lines.at(position);
  const last = lines.at(position + viewSize);
  const size = Math.min(last - first + 2, lines.count);
  return { first: Math.min(first, lines.count - size), size };
}
