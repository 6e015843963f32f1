import type { net } from '@gen/net';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';

type Cost = string | readonly ItemVO[];

const toList = (cost: Cost) => (typeof cost === 'string' ? ItemUtils.design2itemList(cost) : cost);

/** Costs and rewards: as tables write them, as the server sends them, and whether they can be paid. */
export class ItemUtils {
  /** "1_100011_5,1_100002_5": type, item, count. */
  static design2itemList(cell: string) {
    return cell
      .split(',')
      .filter(Boolean)
      .map(entry => {
        const [, itemRefId, count] = entry.split('_').map(Number);
        return new ItemVO(itemRefId!, count);
      });
  }

  static server2itemList(items: readonly net.CmdItemVO[]) {
    return items.map(({ itemRefId, count, itemType }) => new ItemVO(itemRefId, count, itemType));
  }

  static getResItemNum(itemRefId: number) {
    return ItemProxy.re.getCount(itemRefId);
  }

  static isCostEnough(cost: Cost) {
    return toList(cost).every(item => item.isEnough);
  }

  /** Adds items to a running list; like items become one. */
  static addItem(list: ItemVO[], items: readonly ItemVO[]) {
    for (const item of items) {
      const known = list.find(({ itemRefId }) => itemRefId === item.itemRefId);
      if (known) known.count += item.count;
      else list.push(new ItemVO(item.itemRefId, item.count, item.itemType));
    }
  }
}
