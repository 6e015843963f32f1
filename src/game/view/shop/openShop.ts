import { net } from '@gen/net';
import { eShopId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr, type ShopRow } from '@/data/ref/ShopRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressShopAcceptId } from '@/game/view/dress/DressUtil';
import type { ClickEvent } from '@/qj/engine';

/** The mall's shop that always has an item; the one that was asked for when none does. */
export function sellerOf(item: number | undefined, { id, mall }: ShopRow) {
  const sells = ({ id, offer }: ShopRow) =>
    !offer && ShopItemRefMgr.it.getShopItemRefs(id).some(row => row.item.split('_')[1] === `${item}`);
  return ShopRefMgr.it.getShopRefsByMall(mall).find(sells)?.id ?? id;
}

const sellsClothes = (shopId: number) =>
  ShopItemRefMgr.it.getShopItemRefs(shopId).some(({ item }) => item.startsWith(`${net.CmdItemType.clothing}_`));

/** Opens the screen that shows a shop, where the wanted item is if there is one. False when the player reads why not. */
export function openShop(shopId: number, event?: ClickEvent, wanted?: number) {
  const shop = ShopRefMgr.it.getShopRefById(shopId);
  if (!shop) {
    UIHelper.showTips(Language.p29 + shopId);
    return false;
  }
  if (!OpenMgr.it.checkTipsOpen(shop.fnId, event)) return false;
  const isDressShop = DressShopAcceptId.includes(shopId) && sellsClothes(shopId);
  const isMall = shop.mall === ShopRefMgr.it.getShopRefById(eShopId.DiamondShop)!.mall;
  if (isDressShop) openView(async () => (await import('../dressShop/DressShopView')).DressShopView, [shopId, wanted]);
  else if (isMall)
    openView(async () => (await import('../shopExchange/ShopExchangeView')).ShopExchangeView, sellerOf(wanted, shop));
  else openView(async () => (await import('./ShopView')).ShopView, shopId);
  return true;
}
