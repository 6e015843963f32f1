import { RefMgr, single } from './RefMgr';

/** The shops, by id and by the mall whose tabs they are. */
export class ShopRefMgr extends RefMgr<'ShopRef'> {
  static get it() {
    return single(ShopRefMgr);
  }

  private readonly shops = new Map(
    this.rows.map(row => [
      row.id,
      /** Currencies in the order in which screens show them. */
      { ...row, consumeResources: row.consumeResources.split('_').filter(Boolean).map(Number) },
    ]),
  );

  constructor() {
    super('ShopRef', 'id');
  }

  getShopRefById(id: number) {
    return this.shops.get(id);
  }

  getShopRefsByMall(mall: number) {
    return [...this.shops.values()].filter(row => row.mall === mall);
  }
}

export type ShopRow = NonNullable<ReturnType<ShopRefMgr['getShopRefById']>>;
