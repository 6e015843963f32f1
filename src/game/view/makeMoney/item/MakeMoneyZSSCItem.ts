/*
 * Shows how many bags of coins the diamond mall still has and leads to that shop. The constructor
 * calls update without a mall, which gives a stock of 0 and no mark; MakeMoneyView calls it again
 * with the shop's data once that has arrived.
 */
import { MakeMoneyQDItemUI } from '@gen/ui/makeMoney/item/MakeMoneyQDItemUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId, eShopId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ShopExchangeVO } from '@/game/view/shop/ShopExchangeVO';
import { ShopExchangeView } from '@/game/view/shopExchange/ShopExchangeView';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { closeHub } from '../closeHub';

/** The diamond mall sells bags of coins. */
export class MakeMoneyZSSCItem extends MakeMoneyQDItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/gem-stone', Language.l19);
    this.item.setTitle(Language.y116);
    this.item.setHandler(event => {
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.shop, event)) {
        BeMgr.it.bindView(ShopExchangeView.NAME, BeTransVO.create(event.target));
        ViewMgr.it.push(ShopExchangeView, eShopId.DiamondShop);
      }
      closeHub();
    }, eGetWayType.Diamond_Shop);
    this.update();
  }

  /** The mall's stock is not known before the shop has answered. */
  update(mall?: ShopExchangeVO) {
    let stock = 0;
    // Without a mall the loop has nothing to go through, so the stock stays 0.
    for (const { shopItemRefId, purchaseTimes } of mall?.getItems() ?? []) {
      const goods = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)!;
      const [item] = ItemUtils.design2itemList(goods.item);
      // What is left is the amount less the purchases: 20 on offer and 5 bought leave 15. Only the
      // first item of each goods string is looked at, and if several goods match, the last one
      // sets the stock.
      if (item?.itemRefId === eCURRENCY_INITIAL_TYPE.GOLD_SURFACE) stock = goods.amount - purchaseTimes;
    }
    this.lb1.text = StringUtil.format(Language.y117, stock);
    this.item.setRed(stock > 0);
  }
}
