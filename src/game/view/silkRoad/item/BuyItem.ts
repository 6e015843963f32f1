/*
 * Shows one good for sale in the caravan's city and buys it at a tap. setData fills the row at
 * once from the tables and the proxy, and adds the best cities when their ratios arrive. A tap
 * works out price, room and stock afresh, since they may have changed after the row was drawn. The
 * owner has to set the picker before that, because its count is read then.
 */
import { CmdCode } from '@gen/net';
import { BuyItemUI } from '@gen/ui/silkRoad/item/BuyItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { CountPicker } from '@/game/view/item/item/CountPicker';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { SilkRoadUtil } from '../SilkRoadUtil';

const MONEY = eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN1;

/** A good of the city: what it costs, how much of it is left, and where it sells best. */
export class BuyItem extends BuyItemUI {
  /** How many are bought at a tap, as far as there is stock, room and money. */
  picker!: CountPicker;
  /** Some were bought. */
  onBought?: (itemRefId: number, from: BuyItem) => void;
  /**
   * The good shown now: the stock is worked out for it, and late answers are compared with it.
   */
  private itemRefId = 0;

  async setData(itemRefId: number) {
    this.itemRefId = itemRefId;
    const item = new ItemVO(itemRefId);
    const price = SilkRoadUtil.getPrice(itemRefId);
    const left = this.stock;
    const isPayable = price <= ItemUtils.getResItemNum(MONEY);
    this.box.setData(item);
    this.imgCard.skin = left ? 'card' : 'card-off';
    this.lbName.text = item.itemName;
    this.lbName.color = GameUtil.getOrderColor(item.order);
    this.lbLeft.text = `剩 ${left}`;
    this.imgCoin.skin = new ItemVO(MONEY).getItemIcon();
    this.lbPrice.text = price.toLocaleString('en');
    this.lbSoldOut.visible = left === 0;
    this.btnBuy.visible = left > 0;
    this.btnBuy.label = isPayable ? Language.p118 : Language.w262;
    this.btnBuy.skin = isPayable ? 'btn-green' : 'btn-grey';
    this.btnBuy.onClick(event => this.buy(event));
    const cities = await SilkRoadUtil.getTopCities(itemRefId);
    // During the wait the row may have been destroyed or given another good, whose cities must not
    // be overwritten.
    if (!this.destroyed && this.itemRefId === itemRefId) this.listCity.array = cities;
  }

  /** What the city still has of it today. */
  private get stock() {
    const { re } = SilkRoadProxy;
    const { itemRepertory } = re.getCityInfo(re.getCurCity());
    // buyCount is what was taken, not what remains; a good without an entry counts as 0. With a
    // repertory of 50 and 20 bought, 30 are left.
    const bought = itemRepertory.find(({ itemId }) => itemId === this.itemRefId)?.buyCount ?? 0;
    return SilkRoadRefMgr.it.getItemRef(this.itemRefId)!.repertory - bought;
  }

  private async buy({ target }: ClickEvent) {
    const { itemRefId } = this;
    const { re } = SilkRoadProxy;
    const room = SilkRoadUtil.getTotal() - re.getItemCount();
    if (room <= 0) return UIHelper.showTips(Language.w105);
    const price = SilkRoadUtil.getPrice(itemRefId);
    // Asks for the price of one piece only; the count is cut to the money below.
    if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(MONEY, price)])) return;
    const payable = Math.floor(ItemUtils.getResItemNum(MONEY) / price);
    // The smallest limit wins: 10 picked, 6 in stock, room for 8 and money for 4 buys 4.
    const count = Math.min(this.picker.count, this.stock, room, payable);
    BeMgr.it.bindCode(target, CmdCode.SilkRoadBuy);
    await re.send7003({ itemRefId, price, count });
    UIHelper.showTips(Language.p305);
    if (!this.destroyed) this.onBought?.(itemRefId, this);
  }
}
