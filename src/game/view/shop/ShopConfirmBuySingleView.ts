/*
 * Lets the player choose a count, shows its price and buys it. The goods are looked up anew on
 * each read, so the picker's changes and the notifications for items or shop both redraw the price
 * from current data through drawPrice. Buying checks the cost, closes the dialog, then sends the
 * request and shows the reward.
 */
import { CmdCode, type net } from '@gen/net';
import { ShopConfirmBuySingleViewUI } from '@gen/ui/shop/ShopConfirmBuySingleViewUI';
import { ColorConsts } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { limitText } from './limitText';
import { ShopGoodsVO } from './ShopGoodsVO';
import { ShopProxy } from './ShopProxy';

/**
 * Upper limit of the picker, which also bounds the counting loop in most.
 */
const AT_ONCE = 99;

type Args = [goods: net.ICmdShopItemVO, shopId: number];

/** Asks how many of a goods to buy, and says what that costs. */
export class ShopConfirmBuySingleView extends BaseMediator<ShopConfirmBuySingleViewUI, Args> {
  static readonly NAME = 'ShopConfirmBuySingleView';

  init() {
    this.toDialog();
    this.setViewComponent(new ShopConfirmBuySingleViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.ShopInfo];
  }

  /**
   * Keeps the chosen count and redraws its price, as either the player's items or the shop's goods
   * may have changed.
   */
  override handleNotification() {
    this.drawPrice(this.ui.picker.count);
  }

  override onInitUI() {
    const { ui } = this;
    const { item } = this.goods;
    ui.item.setData(item);
    ui.lbName.text = item.itemName;
    ui.lbDesc.text = item.itemDesc;
    ui.lbLimit.text = limitText(this.goods);
    ui.picker.onChange = count => this.drawPrice(count);
    // Free goods are limited to one at a time; others go up to what stock and purse allow.
    ui.picker.setRange(this.goods.isFree ? 1 : this.most);
    ui.btnConfirm.onClick(event => this.buy(event));
  }

  /** As the shop has it now: at midnight prices and stocks change. */
  private get goods() {
    const [asked, shopId] = this.getArgs();
    const items = ShopProxy.re.getShopExchangeVO(shopId)?.getItems() ?? [];
    // Falls back to the goods passed in when the shop is not loaded or no longer lists them, so
    // there is a VO in every case.
    return new ShopGoodsVO(items.find(({ shopItemRefId }) => shopItemRefId === asked.shopItemRefId) ?? asked);
  }

  /** At least one, so that the player learns what it costs when he cannot pay. */
  private get most() {
    const limit = Math.min(this.goods.left, AT_ONCE);
    let count = 1;
    // Tries one more until the limit or the first count that is too dear: with 5 left and means
    // for 3 it returns 3. With none left the loop never runs and it returns 1.
    while (count < limit && this.goods.price(count + 1).isEnough) count++;
    return count;
  }

  private drawPrice(count: number) {
    const { imgPrice, lbPrice, btnConfirm } = this.ui;
    const price = this.goods.price(count);
    imgPrice.skin = price.getItemIcon();
    // A price count of 0 shows as free and turns the button green; the colour of the text tells
    // whether the player has enough.
    lbPrice.text = price.count ? MathUtil.brief(price.count) : '免费';
    lbPrice.color = price.isEnough ? '' : ColorConsts.RED;
    btnConfirm.skin = price.count ? 'btn-yellow' : 'btn-green';
  }

  private async buy(event: ClickEvent) {
    // Read before the dialog closes, so the check and the request use the same count.
    const { count } = this.ui.picker;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([this.goods.price(count)], event, ShopConfirmBuySingleView.NAME))
      return;
    BeMgr.it.bindCode(event.target, CmdCode.ShopPurchaseItem);
    this.onBtnClose();
    const [{ shopItemRefId }, shopId] = this.getArgs();
    // Sends ids and count but no price; the reward is shown after the reply, when the dialog has
    // already been closed.
    const { reward } = await ShopProxy.re.requestShopPurchaseItem(shopId, shopItemRefId, count);
    showReward(reward);
  }
}
