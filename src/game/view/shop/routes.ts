import { eGetWayType, eShopId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openShop } from './openShop';

const SHOPS: [eGetWayType, eShopId][] = [
  [eGetWayType.Fu_Zhuan_Dian, eShopId.ClothesShop],
  [eGetWayType.Diamond_Shop, eShopId.DiamondShop],
  [eGetWayType.Diamonds_Shop, eShopId.DiamondShop],
  [eGetWayType.mainShop, eShopId.DiamondShop],
  [eGetWayType.TALENT_SHOP, eShopId.DiamondShop],
  [eGetWayType.Mount_Shop, eShopId.DiamondShop],
  [eGetWayType.WISH_CARD_SHOP, eShopId.WishTreeShop],
  [eGetWayType.FARM_SHOP, eShopId.HundredGoodsShop],
  [eGetWayType.Arena_Shop, eShopId.ArenaShop],
  [eGetWayType.Guild_Shop, eShopId.GuildShop],
  [eGetWayType.SGMY_SHOP, eShopId.soulmateShop],
  [eGetWayType.STH_SHOP, eShopId.soulmateShop],
  [eGetWayType.SoulmateShop, eShopId.soulmateShop],
  [eGetWayType.MY_SHOP, eShopId.HoneyClubShop],
  [eGetWayType.STALL_SHOP, eShopId.StallShop],
  [eGetWayType.SilkRoadShop, eShopId.SilkRoadShop],
  [eGetWayType.FASHION_SHOW_SHOP, eShopId.FashionShowShop],
  [eGetWayType.MANOR_SHOP, eShopId.ManorShop],
  [eGetWayType.CW_SHOP, eShopId.PetShop],
  [eGetWayType.PET_LOTTERY_SHOP, eShopId.PetShop],
];

for (const [way, shopId] of SHOPS) {
  GetWayMgr.it.register(way, (_, event, item) => openShop(shopId, event, item as number | undefined));
}
