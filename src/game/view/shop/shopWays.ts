import { eShopId, eGetWayType as Way } from '@/data/constants';

/** Jumps that lead to a shop. */
export const SHOP_WAYS: Partial<Record<Way, eShopId>> = {
  [Way.Fu_Zhuan_Dian]: eShopId.ClothesShop,
  [Way.Diamond_Shop]: eShopId.DiamondShop,
  [Way.Diamonds_Shop]: eShopId.DiamondShop,
  [Way.mainShop]: eShopId.DiamondShop,
  [Way.TALENT_SHOP]: eShopId.DiamondShop,
  [Way.WISH_CARD_SHOP]: eShopId.WishTreeShop,
  [Way.FARM_SHOP]: eShopId.HundredGoodsShop,
  [Way.Arena_Shop]: eShopId.ArenaShop,
  [Way.Guild_Shop]: eShopId.GuildShop,
  [Way.SGMY_SHOP]: eShopId.soulmateShop,
  [Way.STH_SHOP]: eShopId.soulmateShop,
  [Way.SoulmateShop]: eShopId.soulmateShop,
  [Way.MY_SHOP]: eShopId.HoneyClubShop,
  [Way.STALL_SHOP]: eShopId.StallShop,
  [Way.SilkRoadShop]: eShopId.SilkRoadShop,
  [Way.FASHION_SHOW_SHOP]: eShopId.FashionShowShop,
  [Way.MANOR_SHOP]: eShopId.ManorShop,
  [Way.CW_SHOP]: eShopId.PetShop,
  [Way.PET_LOTTERY_SHOP]: eShopId.PetShop,
};
