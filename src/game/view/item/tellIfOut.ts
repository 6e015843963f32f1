import { NotifyName } from '@/data/NotifyName';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ItemProxy } from './ItemProxy';

/** Whoever has none left and asks for more may be offered some. */
export function tellIfOut(itemRefId: number) {
  if (!ItemProxy.re.hasItem(itemRefId)) EventCenter.eventAll(NotifyName.ITEM_NOT_ENOUGH, itemRefId);
}
