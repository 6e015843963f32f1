/**
 * Index of the element whose range holds the target, or -1. The ranges are sorted and do not overlap;
 * `fill` writes an element's bounds, both inclusive, into the pair.
 */
export function RangeBinarySearch<T>(
  list: readonly T[],
  target: number,
  fill: (pair: [low: number, high: number], element: T, index: number) => void,
) {
  const pair: [number, number] = [0, 0];
  let low = 0;
  let high = list.length - 1;
  while (low <= high) {
    const middle = (low + high) >> 1;
    fill(pair, list[middle]!, middle);
    if (pair[1] < target) low = middle + 1;
    else if (pair[0] > target) high = middle - 1;
    else return middle;
  }
  return -1;
}
