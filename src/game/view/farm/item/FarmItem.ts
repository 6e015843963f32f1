/*
 * Shows one item that can go onto a land and decides what a click on it does. setData looks up the
 * shop's goods, the price and the count in the bag, and turns them into visible labels; the click
 * handlers read those labels back instead of working the case out again, so setData has to run
 * before a click. From there a click ends in a farm request, in the shop's purchase view, in a tip
 * or in the item's details.
 */
import { CmdCode, type net } from '@gen/net';
import { FarmItemUI } from '@gen/ui/farm/item/FarmItemUI';
import { eCURRENCY_INITIAL_TYPE, eShopId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { ShopConfirmBuySingleView } from '@/game/view/shop/ShopConfirmBuySingleView';
import { ShopItemPriceRefMgr } from '@/game/view/shop/ShopItemPriceRefMgr';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FarmProxy } from '../FarmProxy';

const { Fertilizer } = eCURRENCY_INITIAL_TYPE;
/**
 * Colours of the count: the first for an empty bag, the second for one or more.
 */
const [NONE, HELD] = ['#eb2f2f', '#ba884e'];

/** What goes onto a land: seeds or fertiliser, from the bag or from the shop. */
export class FarmItem extends FarmItemUI {
  static readonly $varName = 'FarmItem';

  private item?: ItemVO;
  /** As the shop has it, while it has any. */
  private goods?: net.CmdShopItemVO;

  constructor() {
    super();
    UIHelper.bindClick(this.btnAction, event => this.act(event));
    UIHelper.bindClick(this.boxItem, event => this.touch(event));
    UIHelper.bindClick(this.btnWay, () => this.seek());
  }

  setData(item: ItemVO) {
    this.item = item;
    this.goods = ShopProxy.re.getShopExchangeVO(eShopId.HundredGoodsShop)?.getShopItemVOByItemId(item.itemRefId);
    const held = item.getBagCount();
    this.imgItemQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgItem.skin = item.getItemIcon();
    this.lbName.text = item.itemName;
    this.lbCount.text = MathUtil.brief(held);
    this.lbCount.color = held > 0 ? HELD : NONE;
    const price = this.price();
    // A price of 0 goes before the bag, so a free item is offered even to a player who holds some.
    // With none held and a price of 20 it is buyable; with 3 held and the same price it can be
    // used; with none held and no price, btnWay takes the place of the button.
    const isFree = !!price && price.count <= 0;
    const isBuyable = !!price && !isFree && held <= 0;
    this.lblFree.visible = isFree;
    this.lblBuy.visible = isBuyable;
    this.lblPlant.visible = !isFree && held > 0;
    this.btnAction.visible = isFree || isBuyable || held > 0;
    this.btnWay.visible = !this.btnAction.visible;
    this.lblPlant.text = this.isFertiliser ? Language.m279 : Language.m280;
    if (isBuyable) {
      this.imgBuy.skin = price.getItemIcon();
      this.lbPrice.text = MathUtil.brief(price.count);
    }
    this.btnAction.skin = this.isIdle ? 'btn-grey' : isBuyable ? 'btn-yellow' : 'btn-green';
    RPMgr.setIcon(isFree, this.btnAction);
  }

  private get isFertiliser() {
    return this.item!.itemRefId === Fertilizer;
  }

  /** It is here, but no land is chosen for it. */
  private get isIdle() {
    // lblPlant stands for "held and not free" as of the last setData, while the chosen land is
    // read afresh on each call.
    return this.lblPlant.visible && !FarmProxy.re.select;
  }

  /** Of one more purchase, as long as the shop has any. */
  private price() {
    if (!this.goods) return;
    const { shopItemRefId, purchaseTimes } = this.goods;
    const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)!;
    // An amount of 0 or less sets no limit. With an amount of 3, a purchaseTimes of 2 still gets a
    // price, but at 3 there is none, and setData treats the item as not for sale.
    if (row.amount > 0 && row.amount <= purchaseTimes) return;
    return ShopItemPriceRefMgr.it.calcBuyShopItemCost(row, purchaseTimes, 1)[0]!;
  }

  private act(event: ClickEvent) {
    // An idle item has lblPlant visible too, so it must be caught before the next line, or a
    // request would go out without a land. What passes both lines is free or buyable, and
    // therefore has goods.
    if (this.isIdle) return UIHelper.showTips(this.isFertiliser ? Language.p377 : Language.p376);
    if (this.lblPlant.visible) return this.use(event);
    if (this.lblBuy.visible) this.miss();
    ViewMgr.it.push(ShopConfirmBuySingleView, [this.goods!, eShopId.HundredGoodsShop]);
  }

  private use({ target }: ClickEvent) {
    const { re } = FarmProxy;
    const { itemRefId } = this.item!;
    BeMgr.it.bindCode(target, this.isFertiliser ? CmdCode.FarmUseFood : CmdCode.FarmPlantTree);
    if (this.isFertiliser) re.cmdFarmUseFoodReqMsg(re.select, Fertilizer);
    else re.cmdFarmPlantTreeReqMsg(re.select, itemRefId);
  }

  private touch(event: ClickEvent) {
    // The box is a shortcut for held items with a land chosen. In the other cases it shows
    // details, where the button would give a tip or open the purchase.
    if (this.lblPlant.visible && !this.isIdle) this.use(event);
    else ItemUtils.showCommonItemDetail(this.item!);
  }

  /** Somebody who is short of it may be offered some. */
  private miss() {
    EventCenter.eventAll(NotifyName.ITEM_NOT_ENOUGH, this.item!.itemRefId);
  }

  private seek() {
    this.miss();
    ItemUtils.showCommonItemDetail(this.item!);
  }
}
