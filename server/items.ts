import { net } from '@gen/net';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { remembered } from './engine/Remembered';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

export { timesCell } from '@/data/timesCell';

/** One item, or a cell of the tables: "type_id_count", several joined by ",". */
export type Goods = [cell: string] | [itemId: number, count: number];

type Entry = [itemType: number, itemRefId: number, count: number];
const entryOf = (text: string) => text.split('_').map(Number) as Entry;

export function toItems([first, count]: Goods): net.ICmdItemVO[] {
  const entries: Entry[] =
    typeof first === 'string' ? first.split(',').filter(Boolean).map(entryOf) : [[net.CmdItemType.item, first, count!]];
  return entries.map(([itemType, itemRefId, count]) => {
    // Counts often come from a client: a negative price would be a gift.
    if (!Number.isSafeInteger(count) || count < 0) refuse(ResultCode.badRequest);
    return { itemRefId, count, lock: false, itemType };
  });
}

export const heldItem = (itemRefId: number, count: number): net.ICmdItemVO => ({
  itemRefId,
  count,
  lock: false,
  itemType: kindOf(itemRefId),
});

/** Which items of a kind somebody has: for what is asked after every change. */
export const heldAmong = (ids: () => number[]) => remembered((player: Player) => ids().filter(id => player.count(id)));

/** Kinds that only the client tells apart are plain items on the wire. */
function kindOf(itemRefId: number) {
  const type = ItemRefMgr.it.getItemRef(itemRefId)?.type ?? 0;
  return type in net.CmdItemType ? type : net.CmdItemType.item;
}
