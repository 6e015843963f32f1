/*
 * Sorts the stacks held by ItemProxy into lists of ItemVO. It keeps no copy, so each call builds
 * its list from the current stock.
 */
import { net } from '@gen/net';
import type { eITEM_TYPE } from '@/data/constants';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';

/** What lies in the bag, by kind. */
export class BagProxy extends BaseProxy {
  static readonly NAME = 'BagProxy';
  static get re() {
    return proxy(BagProxy);
  }

  /**
   * Cdkey gifts are left out whatever their config type; an item without a config row matches no
   * type.
   */
  getTypeItemVOs(type: eITEM_TYPE) {
    return this.items.filter(
      item => item.itemType !== net.CmdItemType.cdkeyGift && item.getItemConfig()?.type === type,
    );
  }

  getCdkItemVOs() {
    return this.items.filter(item => item.itemType === net.CmdItemType.cdkeyGift);
  }

  private get items() {
    return ItemProxy.re.held.map(({ itemRefId, count, itemType }) => new ItemVO(itemRefId, count, itemType));
  }
}
