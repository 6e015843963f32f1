import { RefMgr, single } from './RefMgr';

const itemOf = (goods: string) => Number(goods.split('_')[1]);

/** What can be composed out of what. */
export class ItemComposeRefMgr extends RefMgr<'ItemComposeRef'> {
  static get it() {
    return single(ItemComposeRefMgr);
  }

  /** How many of an item one compose takes. */
  readonly composeCountByItemRefId = new Map(
    this.rows.map(({ consumeGoods }) => {
      const [, itemRefId, count] = consumeGoods.split('_').map(Number);
      return [itemRefId!, count!];
    }),
  );

  constructor() {
    super('ItemComposeRef', 'refId');
  }

  getItemComposeRefById(refId: number) {
    return this.dict.get(refId);
  }

  /** The row that uses an item up. */
  getItemComposeRefByItem(itemRefId: number) {
    return this.rows.find(({ consumeGoods }) => itemOf(consumeGoods) === itemRefId);
  }

  /** The row that makes an item. */
  getRecipeOf(itemRefId: number) {
    return this.rows.find(({ targetGoods }) => itemOf(targetGoods) === itemRefId);
  }

  /** The rows of the compose tab. */
  getItemComposeRefByShow() {
    return [...this.rows];
  }
}
