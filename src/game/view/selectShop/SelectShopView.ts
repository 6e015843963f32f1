/*
 * Lets the player choose a basket by its tab, fill it from the shelf, and pay for it or take it.
 * The choice lives in picks: choose loads it for the current tab, pick changes it, and draw shows
 * shelf, contents, price and button from it. It reaches the server only in buy, which sends it
 * before the offer is taken, so a change of tab drops what was not sent.
 */
import { CmdCode, net } from '@gen/net';
import { SelectShopViewUI } from '@gen/ui/selectShop/SelectShopViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { SdkUtils } from '@/data/SdkUtils';
import { timesCell } from '@/data/timesCell';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { offerOf, productOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { type ClickEvent, Image } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SelectShopProxy } from './SelectShopProxy';
import type { BasketRef, ShelfRef } from './selectShopRules';

/** Who keeps the shop. */
const KEEPER = { skin: 'ui/talent/large/300041.png', y: -10, width: 290, height: 483 };
const TABLE = 'selectShopBasketRef';

/** One picks what goes into the basket. The shopkeeper has something to say about each. */
export class SelectShopView extends FeastMediator<SelectShopViewUI> {
  static readonly NAME = 'SelectShopView';
  static readonly fnId = eOpenRefId.SelectShop;
  protected override readonly goneText = '篮子都收回去啦';

  private picks: number[] = [];

  init() {
    this.setViewComponent(new SelectShopViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.selectShop;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.SelectShopBuyBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.drawFeast(0, this.ui.boxSpeech);
    this.ui.boxHost.addChild(Object.assign(new Image(), KEEPER));
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.selectShop;
    for (const { name } of this.baskets) ui.tab.addItem(name);
    RPMgr.setNode(ui.tab.items[0]!, activityBadge(this.activity!, TABLE));
    ui.tab.selectedIndex = 0;
    // Attached after the index is set. The first load comes from the choose() at the end, when the
    // list has its handlers and can draw rows.
    ui.tab.onSelect = () => this.choose();
    ui.list.renderHandler = (cell, _, row: ShelfRef) =>
      cell.show(row, this.basket.times, this.picks.includes(row.refId));
    ui.list.onSelect = (_, row: ShelfRef) => this.pick(row);
    ui.btnBuy.onClick(event => this.buy(event));
    this.say('篮子我出，东西你挑。\n手心那份不要钱');
    this.choose();
  }

  private get baskets() {
    const all = this.activity!.getRefs<BasketRef>(TABLE);
    // Where hideRecharge is set, baskets with a product drop out and free ones stay. The tabs are
    // filled from this filtered list and selectedIndex counts in it, so both must go on using the
    // same one.
    return all.filter(({ productId }) => !productId || !SdkUtils.hideRecharge);
  }

  private get basket() {
    return this.baskets[this.ui.tab.selectedIndex]!;
  }

  private get shelf() {
    return this.activity!.getRefs<ShelfRef>('selectShopShelfRef');
  }

  private choose() {
    this.picks = [...SelectShopProxy.re.getPicks(this.getActivityId(), this.basket.refId)];
    this.draw();
  }

  /** The basket is full: what went in first makes room. */
  private pick({ refId, says }: ShelfRef) {
    if (this.picks.includes(refId)) {
      this.picks = this.picks.filter(id => id !== refId);
      this.say('放回去也行，我替你看着');
    } else {
      // A negative slice keeps the newest: with size 3, the picks 4, 1, 5 and a tap on 2 become 1,
      // 5, 2.
      this.picks = [...this.picks, refId].slice(-this.basket.size);
      this.say(says);
    }
    this.draw();
  }

  override draw() {
    const { ui, basket, picks, offer } = this;
    const missing = basket.size - picks.length;
    const isOnSale = offer.left > 0 && !offer.isOver;
    const price = productOf(offer)?.price;
    const rows = picks.map(id => this.shelf.find(({ refId }) => refId === id)!);
    ui.list.array = [...this.shelf];
    // A reward cell may yield several items, so the rows are flattened into one list, in the order
    // of picking.
    ui.listPicked.array = rows.flatMap(({ reward }) => ItemUtils.design2itemList(timesCell(reward, basket.times)));
    ui.lbPicked.text = missing ? `还能挑${missing}样` : '装好了';
    ui.lbLeft.text = `${basket.productId ? '还能买' : '今天还有'}${offer.left}份`;
    ui.lbVip.text =
      productOf(offer)?.vipNote ??
      (this.goesOnTomorrow ? '明天还有一份' : offer.left ? '今晚收摊，记得拎走' : '今晚收摊，路上慢走');
    // Grey while something is missing or the offer is used up or over; otherwise yellow with a
    // price and green without one.
    ui.btnBuy.skin = isOnSale && !missing ? (price ? 'btn-yellow' : 'btn-green') : 'btn-grey';
    ui.btnBuy.label = offer.isOver ? Language.p181 : !offer.left ? Language.zz35 : price ? `${price} 拎走` : '拿走';
  }

  private get offer() {
    const { basket } = this;
    const activityId = this.getActivityId();
    // The basket and the activity are read once, so the buy function inside keeps to them even if
    // the tab changes before it runs.
    return {
      ...offerOf(this.activity!, TABLE, basket),
      param: activityId,
      code: CmdCode.SelectShopTake,
      buy: () => SelectShopProxy.re.sendTake(activityId, basket.refId),
    };
  }

  private async buy(event: ClickEvent) {
    // Taken before the first await: a tab changed while sendPick is under way must not swap the
    // basket that is paid for.
    const { offer, basket, picks } = this;
    // An offer that is used up or over skips the count and the sending, and goes straight to
    // takeOffer.
    if (offer.left && !offer.isOver) {
      const missing = basket.size - picks.length;
      if (missing) return UIHelper.showTips(`还差${missing}样，空着拎回去不好看`);
      // The picks must be with the server before the basket is taken, or it would be filled from
      // an older choice. If this request fails, the throw keeps takeOffer from running.
      await SelectShopProxy.re.sendPick(this.getActivityId(), basket.refId, picks);
    }
    await takeOffer(offer, event);
    if (!basket.productId) this.say('拿好。拎手我缠过布，不勒');
  }

  private say(text: string) {
    this.ui.lbSpeech.text = text;
  }
}
