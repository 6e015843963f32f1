import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';

/** The mall of the card shops: one for each soulmate. */
export const CARD_SHOPS = 11;

export const cardOfGoods = (item: string) => Number(item.split('_')[1]);

/** A memory of the first dates, which no shop sells. */
export const isFirstCard = (cardRefId: number) => SoulmateCardRefMgr.it.getCardRefById(cardRefId)!.number === 1;

/** Whose cards a shop sells: the shops stand in the order of the soulmates. */
export const soulmateOfShop = (shopId: number) =>
  SoulmateRefMgr.it.getAllRefs()[ShopRefMgr.it.getShopRefsByMall(CARD_SHOPS).findIndex(({ id }) => id === shopId)]!
    .refId;
