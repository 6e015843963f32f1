import type { TitleResInfoItem } from './item/TitleResInfoItem';

const WIDTH = 204;

type Bar = Record<'viewRes' | 'viewRes1' | 'viewRes2', TitleResInfoItem>;

/** Fills the currency bar of a screen, up to its right end. A counter that gets nothing stays as it was. */
export function showCurrencies({ viewRes, viewRes1, viewRes2 }: Bar, itemRefIds: number[]) {
  const counters = [viewRes, viewRes1, viewRes2];
  for (const [i, itemRefId] of itemRefIds.entries()) counters[i]!.dataSource = itemRefId;
  const used = counters.filter(counter => counter.dataSource);
  for (const counter of counters) if (!counter.dataSource) counter.visible = false;
  for (const [i, counter] of used.entries()) counter.x = (counters.length - used.length + i) * WIDTH;
}
