import { eShopId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressShopAcceptId } from '@/game/view/dress/DressUtil';
import type { ClickEvent } from '@/qj/engine';

/** Opens the screen that shows a shop. False when the player has to read why not. */
export function openShop(shopId: number, event?: ClickEvent) {
  const shop = ShopRefMgr.it.getShopRefById(shopId);
  if (!shop) {
    UIHelper.showTips(Language.p29 + shopId);
    return false;
  }
  if (!OpenMgr.it.checkTipsOpen(shop.fnId, event)) return false;
  if (!ShopItemRefMgr.it.getShopItemRefs(shopId).length) {
    UIHelper.showTips(Language.p4);
    return false;
  }
  const isDressShop = DressShopAcceptId.includes(shopId);
  const isMall = shop.mall === ShopRefMgr.it.getShopRefById(eShopId.DiamondShop)!.mall;
  if (isDressShop) openView(async () => (await import('../dressShop/DressShopView')).DressShopView, shopId);
  else if (isMall) openView(async () => (await import('../shopExchange/ShopExchangeView')).ShopExchangeView, shopId);
  else openView(async () => (await import('./ShopView')).ShopView, shopId);
  return true;
}
