import type { TitleResInfoItem } from './item/TitleResInfoItem';

const WIDTH = 204;

export type CurrencyBar = Record<'viewRes' | 'viewRes1' | 'viewRes2', TitleResInfoItem>;

/** Fills the currency bar of a screen, up to its right end. */
export function showCurrencies({ viewRes, viewRes1, viewRes2 }: CurrencyBar, itemRefIds: number[]) {
  const counters = [viewRes, viewRes1, viewRes2];
  for (const [i, counter] of counters.entries()) {
    const itemRefId = itemRefIds[i];
    if (itemRefId) counter.dataSource = itemRefId;
    else counter.visible = false;
    counter.x = (counters.length - itemRefIds.length + i) * WIDTH;
  }
}
