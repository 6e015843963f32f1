/*
 * Sells meet cards in up to four shops, one tab each, and shows the selected goods with price and
 * base attributes. Choosing a tab sets the current shop and asks the server for its goods; the
 * answer comes back as a notification, which sorts the goods, selects the first and draws. A
 * purchase goes through a confirming dialog, then a request, and its answer makes the shop ask for
 * its goods again. Tabs, shops and soulmates are matched by position, so their orders have to
 * agree.
 */
import { CmdCode } from '@gen/net';
import { SoulmateMeetCardShopDialogUI } from '@gen/ui/soulmateMeet/SoulmateMeetCardShopDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPSoulmatePath } from '@/game/view/soulmate/soulmateCtrl';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CARD_SHOPS, cardOfGoods, soulmateOfShop } from './cardShops';
import type { SoulmateMeetProItem } from './item/SoulmateMeetProItem';
import type { SoulmateMeetShopItem } from './item/SoulmateMeetShopItem';
import type { SoulmateMeetShopTagItem } from './item/SoulmateMeetShopTagItem';
import { SoulmateCardPreViewDialog } from './SoulmateCardPreViewDialog';
import type { SoulmateCardVO } from './SoulmateCards';
import { SoulmateMeetCardExchangeDialog } from './SoulmateMeetCardExchangeDialog';
import { isSoldOut, type MeetGoods, SoulmateMeetShopLogic } from './SoulmateMeetShopLogic';
import { SoulPreViewVO } from './SoulPreViewVO';

/**
 * Each label stands with the field of the level table that it describes. Being constant, the keys
 * keep their exact names as types, so draw can use them to index a row.
 */
const ATTRIBUTES = [
  [Language.p336, 'minAtk'],
  [Language.p337, 'maxAtk'],
  [Language.p338, 'minHp'],
  [Language.p339, 'maxHp'],
] as const;

function tellWhen(soulmateRefId: number) {
  const { name, chapter } = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!;
  UIHelper.showTips(`走完主线第${chapter}章，${name}就来了`);
}

/** The shops of the meet cards, one for each soulmate. Opened for one of them, it begins with his. */
export class SoulmateMeetCardShopDialog extends BaseMediator<SoulmateMeetCardShopDialogUI, number | undefined> {
  static readonly NAME = 'SoulmateMeetCardShopDialog';
  static readonly fnId = eOpenRefId.soulmateCard;

  private readonly _shopLogic = new SoulmateMeetShopLogic(CARD_SHOPS);
  private _currentShopId = 0;
  /**
   * -1 matches no tab, so the first call of selectTab isn't taken for a repeat.
   */
  private _tab = -1;
  /**
   * This and the next field are set by draw for the goods on show, and the preview reads them.
   */
  private _selectRefId = 0;
  private _cardVO?: SoulmateCardVO;
  private goods?: MeetGoods;

  /** Only those who are soulmates have something to sell. */
  override isThere() {
    // With no soulmate yet there is no tab to select, so the player is told when the first one in
    // the table comes.
    const isThere = SoulmateProxy.re.friends.length > 0;
    if (!isThere) tellWhen(SoulmateRefMgr.it.getAllRefs()[0]!.refId);
    return isThere;
  }

  init() {
    this.setViewComponent(new SoulmateMeetCardShopDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === CmdCode.ShopInfo) this.onGetShopInfo();
    else if (name === CmdCode.ShopPurchaseItem) ShopProxy.re.requestShopInfo(this._currentShopId);
    else this.onItemBC();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    ui.listShop.renderHandler = (cell, _, goods) => this.listShopRenderHandler(cell, goods);
    ui.listShop.onSelect = index => this.listShopSelectHandler(index);
    ui.listPro.renderHandler = (cell, _, row) => this.listProRender(cell, row);
    UIHelper.bindClick(ui.boxItem, event => this.boxItemClick(event));
    ui.btnExchange.onClick(event => this.btnExchangeClick(event));
    ui.imgPreview.onClick(event => this.onImgPreview(event));
    this.showTabs();
  }

  private showTabs() {
    const { _shopLogic, tabs } = this;
    const clicks = [this.viewTab1Click, this.viewTab2Click, this.viewTab3Click, this.viewTab4Click];
    for (const [i, tab] of tabs.entries()) {
      const shop = _shopLogic.shopRefs[i];
      tab.visible = !!shop;
      // With fewer shops than tabs, the rest stay hidden and get no data and no click.
      if (!shop) continue;
      tab.setData(shop.id, i === 0);
      tab.onClick(clicks[i]!);
    }
    this.setRedPoint();
    // Has to follow the loop, which hands each tab its shop; selectTab then reads shopId and
    // isFriend from the tab.
    const friends = tabs.filter(({ isFriend }) => isFriend);
    // The soulmate asked for wins if his shop is open to the player; otherwise the first open one
    // is taken, as it is when no argument was given.
    const first = friends.find(({ shopId }) => soulmateOfShop(shopId) === this.getArgs()) ?? friends[0];
    if (first) this.selectTab(tabs.indexOf(first));
  }

  private setRedPoint() {
    // The place in the reference table picks the tab, so the table must not hold more soulmates
    // than there are tabs.
    for (const [i, { refId }] of SoulmateRefMgr.it.getAllRefs().entries())
      RPMgr.setNode(this.tabs[i]!.imgTitle, RPSoulmatePath.soulmateMeetShopPath(refId));
  }

  private get tabs(): SoulmateMeetShopTagItem[] {
    const { viewTab1, viewTab2, viewTab3, viewTab4 } = this.ui;
    return [viewTab1, viewTab2, viewTab3, viewTab4];
  }

  /**
   * Arrow functions, since they are handed over without their object and still need this dialog as
   * their this.
   */
  private readonly viewTab1Click = (event: ClickEvent) => this.selectTab(0, event);
  private readonly viewTab2Click = (event: ClickEvent) => this.selectTab(1, event);
  private readonly viewTab3Click = (event: ClickEvent) => this.selectTab(2, event);
  private readonly viewTab4Click = (event: ClickEvent) => this.selectTab(3, event);

  private selectTab(index: number, event?: ClickEvent) {
    // A second tap on the open tab sends no request and keeps the selected goods.
    if (index === this._tab) return;
    const { shopId, isFriend } = this.tabs[index]!;
    // Returns before any state changes, so the shop that was open stays open.
    if (!isFriend) return tellWhen(soulmateOfShop(shopId));
    this._tab = index;
    this._currentShopId = shopId;
    // The goods of the former shop must not be bought under the new tab. Until goods are selected
    // again, the exchange button and the preview do nothing.
    this.goods = undefined;
    // When the dialog picks the first tab itself there is no click, and so no target to bind.
    if (event) BeMgr.it.bindCode(event.target, CmdCode.ShopInfo);
    ShopProxy.re.requestShopInfo(shopId);
    this.updateListResource();
    this.refreshTab();
  }

  private refreshTab() {
    for (const tab of this.tabs) tab.select(tab.shopId === this._currentShopId);
  }

  private updateListResource() {
    const { viewRes, viewRes1, viewRes2 } = this.ui;
    const { consumeResources } = ShopRefMgr.it.getShopRefById(this._currentShopId)!;
    for (const [i, view] of [viewRes, viewRes1, viewRes2].entries()) {
      if (consumeResources[i]) view.dataSource = consumeResources[i];
    }
  }

  /** What can still be bought comes first. */
  private onGetShopInfo() {
    const { _shopLogic, _currentShopId } = this;
    const items = ShopProxy.re.getShopExchangeVO(_currentShopId)?.getItems();
    // Without data for this shop, the list and the selection stay as they are.
    if (!items) return;
    _shopLogic.updateData(_currentShopId, items);
    // Sold out counts as 1 and is compared first; sort decides only between two of a kind. Goods
    // with sort 1 (sold out), 3 and 2 come out as 2, 3, 1.
    const goods = _shopLogic
      .getShopItems(_currentShopId)
      .toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.ref.sort - b.ref.sort);
    // Set before the list gets its array, because the cells compare themselves with it. Each
    // answer selects the first goods again, also the one that follows a purchase.
    this.goods = goods[0];
    this.ui.listShop.array = goods;
    this.draw();
  }

  private listShopRenderHandler(cell: SoulmateMeetShopItem, goods: MeetGoods) {
    // Compares by identity, which works because the selected goods are taken from the same array
    // that the list draws.
    cell.setData(goods, goods === this.goods);
  }

  private listShopSelectHandler(index: number) {
    this.goods = this.ui.listShop.array[index];
    // Renders the cells again, so that the mark moves from the old goods to the new.
    this.ui.listShop.refresh();
    this.draw();
    this.ui.viewCard.gleam();
  }

  private listProRender({ lbName, lbPro }: SoulmateMeetProItem, [name, value]: [name: string, value: number]) {
    lbName.text = name;
    lbPro.text = `${value}`;
  }

  /**
   * Needs selected goods; draw asks for it only after its own check. Of the listed prices, the
   * first one counts.
   */
  private get price() {
    return ItemUtils.design2itemList(this.goods!.ref.price)[0]!;
  }

  override draw() {
    const { ui, goods } = this;
    const parts = [ui.viewCard, ui.viewName, ui.lbCount, ui.boxItem, ui.btnExchange, ui.imgCost, ui.lbCost];
    // With nothing selected these parts are hidden, and the rest of the method, which needs goods,
    // is skipped.
    for (const part of parts) part.visible = !!goods;
    if (!goods) return;
    const cardId = cardOfGoods(goods.ref.item);
    this._selectRefId = cardId;
    this._cardVO = SoulmateProxy.re.cards.get(cardId);
    // For a card that isn't owned there is no flag, so the plain variant is shown.
    ui.viewCard.setData(cardId, this._cardVO?.data.colorEggFlag ?? false);
    ui.viewName.setData(cardId, SoulmateRefMgr.it.getSoulmateRefById(soulmateOfShop(this._currentShopId))!.name);
    ui.lbCount.text = `${Language.p294}:${ItemUtils.getResItemNum(cardId)}`;
    const { price } = this;
    ui.imgCost.skin = ui.imgItem.skin = price.getItemIcon();
    ui.lbCost.text = `x${price.count}`;
    ui.lbName.text = price.itemName;
    // The attributes are those of level 0, whatever level the player's own card has reached.
    const base = SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(cardId, 0)!;
    ui.listPro.array = ATTRIBUTES.map(([name, key]) => [name, base[key]]);
    ui.btnExchange.skin = isSoldOut(goods) ? 'btn-grey' : 'btn-yellow';
    // The badge shows only if a purchase would go through: not sold out, and enough held for the
    // price.
    RPMgr.setIcon(!isSoldOut(goods) && price.isEnough, ui.btnExchange);
  }

  private btnExchangeClick({ target }: ClickEvent) {
    const { goods } = this;
    if (!goods) return;
    BeMgr.it.bindView(SoulmateMeetCardExchangeDialog.NAME, BeTransVO.create(target));
    // The callback holds on to these goods, so the purchase is for the card shown in the dialog,
    // whatever is selected by then.
    ViewMgr.it.push(SoulmateMeetCardExchangeDialog, [goods, () => this.exchange(goods, target)]);
  }

  private exchange(goods: MeetGoods, target: ClickEvent['target']) {
    // Checked after the player confirms, not when the dialog opens, so the amount held is the one
    // at that moment. Sold out is told first, even if the price couldn't be paid either.
    if (isSoldOut(goods)) return UIHelper.showTips(Language.Lang.l11);
    const [price] = ItemUtils.design2itemList(goods.ref.price);
    if (!price!.isEnough) return UIHelper.showTips(price!.itemName + Language.p169);
    BeMgr.it.bindCode(target, CmdCode.ShopPurchaseItem);
    ShopProxy.re.requestShopPurchaseItem(goods.ref.shopId, goods.data.shopItemRefId);
  }

  /**
   * A change of items can alter what the player holds and can afford, but not the goods. So the
   * list isn't sorted again, and the selection stays.
   */
  private onItemBC() {
    this.updateListResource();
    this.draw();
  }

  private boxItemClick(event: ClickEvent) {
    const { consumeResources } = ShopRefMgr.it.getShopRefById(this._currentShopId)!;
    ItemUtils.showCustomItemDetailWithLog(new ItemVO(consumeResources[1]!), event);
  }

  private onImgPreview({ target }: ClickEvent) {
    if (!this.goods) return;
    BeMgr.it.bindView(SoulmateCardPreViewDialog.NAME, BeTransVO.create(target));
    // An owned card goes along as it is; for another one its refId is wrapped. The preview accepts
    // either.
    ViewMgr.it.push(SoulmateCardPreViewDialog, this._cardVO ?? new SoulPreViewVO(this._selectRefId));
  }
}
