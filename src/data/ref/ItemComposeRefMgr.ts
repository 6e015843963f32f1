import { refMgr } from './RefMgr';

const itemOf = (goods: string) => Number(goods.split('_')[1]);

/** What can be composed out of what. */
export const ItemComposeRefMgr = refMgr('ItemComposeRef', ({ by, rows }) => ({
  /** How many of an item one compose takes. */
  composeCountByItemRefId: new Map(
    rows.map(({ consumeGoods }) => {
      const [, itemRefId, count] = consumeGoods.split('_').map(Number);
      return [itemRefId!, count!];
    }),
  ),
  getItemComposeRefById: by('refId'),
  /** The row that uses an item up. */
  getItemComposeRefByItem: (itemRefId: number) => rows.find(({ consumeGoods }) => itemOf(consumeGoods) === itemRefId),
  /** The row that makes an item. */
  getRecipeOf: (itemRefId: number) => rows.find(({ targetGoods }) => itemOf(targetGoods) === itemRefId),
  /** The rows of the compose tab. */
  getItemComposeRefByShow: () => [...rows],
}));
