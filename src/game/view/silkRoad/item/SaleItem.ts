/*
 * Shows one carried good with what a piece brings in the caravan's city, and sells it at a tap.
 * setData draws the row at once and adds the best cities when their ratios arrive. A tap is
 * refused if it would bring a loss; otherwise the count is split into single pieces, sent through
 * the proxy, and the reward in the reply is shown. The owner has to set the picker before the
 * first tap.
 */
import { CmdCode, type net } from '@gen/net';
import { SaleItemUI } from '@gen/ui/silkRoad/item/SaleItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { CountPicker } from '@/game/view/item/item/CountPicker';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { SilkRoadUtil } from '../SilkRoadUtil';

const MONEY = eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN1;
const [GOOD, BAD] = ['#55b660', '#e13e3e'];

/** A good on the camels' backs: what a piece brings here, and where it would bring more. */
export class SaleItem extends SaleItemUI {
  /** How many are sold at a tap. */
  picker!: CountPicker;
  private cargo?: net.CmdSilkRoadItem;

  async setData(cargo: net.CmdSilkRoadItem) {
    this.cargo = cargo;
    const item = new ItemVO(cargo.itemRefId, cargo.count);
    const profit = SilkRoadUtil.getProfit(cargo);
    this.box.isSilkRoadItem = true;
    this.box.setData(item);
    this.lbName.text = item.itemName;
    this.lbName.color = GameUtil.getOrderColor(item.order);
    for (const coin of [this.imgCoin, this.imgCoin1]) coin.skin = new ItemVO(MONEY).getItemIcon();
    // The profit is the selling price less what was paid, so the sum is the selling price again:
    // paid 100 with a profit of 25 shows 125.
    this.lbPrice.text = Math.floor(cargo.price + profit).toLocaleString('en');
    this.lbProfit.text = profit > 0 ? `+${profit}` : `${profit}`;
    this.lbProfit.color = profit > 0 ? GOOD : BAD;
    this.btnSell.skin = profit < 0 ? 'btn-grey' : 'btn-blue';
    this.btnSell.onClick(event => this.sell(event));
    const cities = await SilkRoadUtil.getTopCities(cargo.itemRefId);
    // Compares the entry itself, not its id: a newer entry of the same good makes the older answer
    // void, too.
    if (!this.destroyed && this.cargo === cargo) this.listCity.array = cities;
  }

  private async sell({ target }: ClickEvent) {
    const { itemRefId, count } = this.cargo!;
    // Worked out again at the tap. A profit of exactly 0 may still be sold.
    if (SilkRoadUtil.getProfit(this.cargo!) < 0) return UIHelper.showTips(Language.w267);
    const carried = SilkRoadProxy.re.getItems().find(item => item.itemRefId === itemRefId)!;
    // Never more than the row shows: 10 picked with a count of 4 makes four pieces.
    const pieces = SilkRoadUtil.getPieces(carried, Math.min(this.picker.count, count));
    BeMgr.it.bindCode(target, CmdCode.SilkRoadSell);
    showReward((await SilkRoadProxy.re.send7019(pieces)).reward);
  }
}
