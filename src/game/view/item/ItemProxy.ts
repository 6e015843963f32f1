import { CmdCode, type net } from '@gen/net';
import type { ItemRef } from '@gen/refs';
import { eUSE_TYPE } from '@/data/constants';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** All that the player holds in countable form, currencies included. */
export class ItemProxy extends BaseProxy {
  static readonly NAME = 'ItemProxy';
  static get re() {
    return proxy(ItemProxy);
  }

  private readonly stacks = new Map<number, net.CmdItemVO>();

  override onRegister() {
    NetClient.it.on(CmdCode.ItemBc, this, this.onItemBc);
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.ItemList, ({ item }) => {
      this.stacks.clear();
      this.hold(item);
    });
  }

  hasItem(itemRefId: number) {
    return this.getCount(itemRefId) > 0;
  }

  getCount(itemRefId: number) {
    return this.stacks.get(itemRefId)?.count ?? 0;
  }

  /** The stacks that are not empty. */
  get held() {
    return [...this.stacks.values()].filter(({ count }) => count > 0);
  }

  /** `extParams` says what the use is for, where the item needs it. */
  sendItemUse(itemRefId: number, useCount: number, extParams = '') {
    return NetClient.it.askOnce(CmdCode.ItemUse, { itemRefId, useCount, extParams });
  }

  sendItemSale(itemRefId: number, saleCount: number) {
    return NetClient.it.askOnce(CmdCode.ItemSale, { itemRefId, saleCount });
  }

  /** `refId` is a row of ItemComposeRef. */
  sendItemCompound(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.ItemCompound, { refId, count });
  }

  /** What an item is composed to, if that is its use. */
  getItemComposeRef({ refId, useType }: ItemRef) {
    return useType === eUSE_TYPE.compose ? ItemComposeRefMgr.it.getItemComposeRefByItem(refId) : undefined;
  }

  sendItemSplit(split: net.ICmdItemSplitVO[]) {
    return NetClient.it.askOnce(CmdCode.ItemSplit, { split });
  }

  /** One item as the server has it. */
  sendItemTarget(refId: number) {
    return NetClient.it.ask(CmdCode.ItemTarget, { refId }, reply => this.hold([reply.item]));
  }

  private hold(items: net.CmdItemVO[]) {
    for (const item of items) this.stacks.set(item.itemRefId, item);
  }

  private onItemBc({ itemList }: net.CmdItemsBC) {
    this.hold(itemList);
    this.sendNotification(
      CmdCode.ItemBc,
      itemList.map(({ itemRefId }) => itemRefId),
    );
  }
}
