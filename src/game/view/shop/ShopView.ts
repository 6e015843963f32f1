/*
 * Shows the shops of one mall on tabs and draws the shelf of the selected one. Selecting a tab
 * runs enter, which draws what ShopProxy already holds and then asks the server for fresh stock.
 * Drawing reads the proxy anew each time and keeps no copy of the goods. ShopExchangeView inherits
 * all this with another layout, so the code may use only parts that both layouts have.
 */
import { CmdCode } from '@gen/net';
import { ShopViewUI } from '@gen/ui/shop/ShopViewUI';
import type { ShopExchangeViewUI } from '@gen/ui/shopExchange/ShopExchangeViewUI';
import { Language } from '@/data/Language';
import { ShopPeriod } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ShopProxy } from './ShopProxy';
import { shopCtrl } from './shopCtrl';

const REFILLS = [
  [ShopPeriod.day, '每日'],
  [ShopPeriod.week, '每周一'],
  [ShopPeriod.month, '每月1日'],
] as const;

/** When the goods of a shelf are there again; nothing where they never are. */
function refillsOf(periods: readonly ShopPeriod[]) {
  // Filtering REFILLS instead of the periods drops duplicates and fixes the order: goods with
  // month, day and day give 每日、每月1日00:00刷新.
  const days = REFILLS.filter(([period]) => periods.includes(period)).map(([, day]) => day);
  return days.length ? `${days.join('、')}00:00刷新` : '';
}

/** The shops of a mall, each on its tab. It is opened with the id of the shop to start with. */
export class ShopView extends BaseMediator<ShopViewUI | ShopExchangeViewUI, number> {
  /**
   * The wide type string lets ShopExchangeView override the name with its own; a literal type
   * would forbid that.
   */
  static readonly NAME: string = 'ShopView';

  init() {
    this.setViewComponent(new ShopViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem, CmdCode.ShopRefresh, CmdCode.ItemBc];
  }

  /**
   * The mall comes from the shop the view was opened with, not from the selected tab, so the list
   * stays the same while tabs change.
   */
  private get shops() {
    const { mall } = ShopRefMgr.it.getShopRefById(this.getArgs())!;
    return ShopRefMgr.it.getShopRefsByMall(mall);
  }

  /**
   * Tabs are added in the order of shops, so a tab's index is also the index of its shop.
   */
  private get shop() {
    return this.shops[this.ui.tab.selectedIndex]!;
  }

  override onInitUI() {
    const { ui, shops } = this;
    for (const { id, name } of shops) RPMgr.setNode(ui.tab.addItem(name), shopCtrl.pathOf(id));
    ui.tab.onSelect = () => this.enter();
    ui.boxShelf.btnRefresh.onClick(event => this.refresh(event));
    // Comes last, when the tabs and onSelect are in place, so that the first selection can already
    // run enter.
    ui.tab.selectedIndex = shops.findIndex(({ id }) => id === this.getArgs());
  }

  private enter() {
    const { ui, shop } = this;
    this.setTitle(shop.name);
    showCurrencies(ui, shop.consumeResources);
    ui.boxShelf.list.scrollPosition = 0;
    this.draw();
    BeMgr.it.bindCode(ui.tab.items[ui.tab.selectedIndex]!, CmdCode.ShopInfo);
    ShopProxy.re.requestShopInfo(shop.id);
    // For a shop with an offer this stores the time of the visit, which keeps its bargain badge
    // off for the rest of the day.
    shopCtrl.see(shop.id);
  }

  override draw() {
    const shelf = this.ui.boxShelf;
    const stock = ShopProxy.re.getShopExchangeVO(this.shop.id);
    const goods = stock?.getGoods() ?? [];
    shelf.list.array = goods;
    // A missing stock means no answer yet, so the sign for an empty shelf waits until a stock
    // without goods has come.
    shelf.boxEmpty.visible = !!stock && !goods.length;
    shelf.btnRefresh.visible = !!stock?.refreshInfo;
    shelf.lbGreeting.text = refillsOf(goods.map(({ ref }) => ref.period));
    shelf.lbRefresh.text = this.refreshText();
  }

  private refreshText() {
    const info = ShopProxy.re.getShopExchangeVO(this.shop.id)?.refreshInfo;
    if (!info) return '欢迎光临，请随意挑选';
    if (info.freeRefreshCount) return `${Language.p77}：${info.freeRefreshCount}`;
    // Paid refreshes are counted in the first entry; without one the text shows 0.
    return `${Language.p78}：${info.info?.[0]?.refreshCount ?? 0}`;
  }

  /**
   * Free refreshes are used up first and need no question. With 0 free and 3 paid ones left the
   * player is asked about the cost; with neither there is only a tip. The button is visible only
   * while refreshInfo exists, which the assertion relies on.
   */
  private refresh({ target }: ClickEvent) {
    const { id, refreshCost } = this.shop;
    const { freeRefreshCount, info } = ShopProxy.re.getShopExchangeVO(id)!.refreshInfo!;
    const send = async () => {
      BeMgr.it.bindCode(target, CmdCode.ShopRefresh);
      await ShopProxy.re.requestShopRefresh(id);
      UIHelper.showTips(Language.p293);
    };
    if (freeRefreshCount) return send();
    if (!info?.[0]?.refreshCount) return UIHelper.showTips(Language.languageShop.shopNoRefreshCount);
    const [cost] = ItemUtils.design2itemList(refreshCost);
    UIHelper.showConfirmView(`是否花费${cost!.count}${cost!.itemName}刷新商品？`, () => {
      // The balance is checked after the player has agreed, because it can change while the
      // question is open.
      if (ItemUtils.checkAndShowConsumeEnough(refreshCost)) send();
    });
  }
}
