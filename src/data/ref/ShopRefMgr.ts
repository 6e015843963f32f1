import { refMgr } from './RefMgr';

/** The shops, by id and by the mall whose tabs they are. */
export const ShopRefMgr = refMgr('ShopRef', ({ rows }) => {
  const shops = rows.map(row => ({
    ...row,
    /** Currencies in the order in which screens show them. */
    consumeResources: row.consumeResources.split('_').filter(Boolean).map(Number),
  }));
  return {
    getShopRefById: (id: number) => shops.find(row => row.id === id),
    getShopRefsByMall: (mall: number) => shops.filter(row => row.mall === mall),
  };
});

export type ShopRow = NonNullable<ReturnType<typeof ShopRefMgr.it.getShopRefById>>;
