import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { TitleResInfoItem } from './item/TitleResInfoItem';

const { DIAMONDS, DOLLAR, GOLD } = eCURRENCY_INITIAL_TYPE;
const WIDTH = 204;
/** Everywhere in this order, before what only one feature uses. */
const KNOWN = [DIAMONDS, DOLLAR, GOLD];

export type CurrencyBar = Record<'viewRes' | 'viewRes1' | 'viewRes2', TitleResInfoItem>;

/** Fills the currency bar of a screen, up to its right end. */
export function showCurrencies({ viewRes, viewRes1, viewRes2 }: CurrencyBar, itemRefIds: readonly number[]) {
  const rest = itemRefIds.filter(id => !KNOWN.includes(id));
  const shown = [...KNOWN.filter(id => itemRefIds.includes(id)), ...rest];
  const counters = [viewRes, viewRes1, viewRes2];
  for (const [i, counter] of counters.entries()) {
    const itemRefId = shown[i];
    if (itemRefId) counter.dataSource = itemRefId;
    else counter.visible = false;
    counter.x = (counters.length - shown.length + i) * WIDTH;
  }
}
