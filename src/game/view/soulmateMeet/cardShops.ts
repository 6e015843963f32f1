import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';

/** The mall of the card shops: one for each soulmate. */
export const CARD_SHOPS = 11;

export const cardOfGoods = (item: string) => Number(item.split('_')[1]);

/** A memory of the first dates, which no shop sells. */
export const isFirstCard = (cardRefId: number) => SoulmateCardRefMgr.it.getCardRefById(cardRefId)!.number === 1;

/** Whose cards a shop sells. */
export const soulmateOfShop = (shopId: number) =>
  SoulmateCardRefMgr.it.getCardRefById(cardOfGoods(ShopItemRefMgr.it.getShopItemRefs(shopId)[0]!.item))!.soulmateRefId;
