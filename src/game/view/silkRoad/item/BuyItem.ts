import { CmdCode } from '@gen/net';
import { BuyItemUI } from '@gen/ui/silkRoad/item/BuyItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { SilkRoadProxy } from '../SilkRoadProxy';
import { SilkRoadUtil } from '../SilkRoadUtil';

const MONEY = eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN1;

/** A good of the city: what it costs, how much of it is left, and where it sells best. */
export class BuyItem extends BuyItemUI {
  /** A piece was bought. */
  onBought?: (itemRefId: number, from: BuyItem) => void;
  private itemRefId = 0;

  async setData(itemRefId: number) {
    this.itemRefId = itemRefId;
    const { re } = SilkRoadProxy;
    const item = new ItemVO(itemRefId);
    const price = SilkRoadUtil.getPrice(itemRefId);
    const { repertory } = SilkRoadRefMgr.it.getItemRef(itemRefId)!;
    const { itemRepertory } = re.getCityInfo(re.getCurCity());
    const left = repertory - (itemRepertory.find(({ itemId }) => itemId === itemRefId)?.buyCount ?? 0);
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
    if (!this.destroyed && this.itemRefId === itemRefId) this.listCity.array = cities.slice(0, 1);
  }

  private async buy({ target }: ClickEvent) {
    const { itemRefId } = this;
    const { re } = SilkRoadProxy;
    if (SilkRoadUtil.getTotal() - re.getItemCount() <= 0) return UIHelper.showTips(Language.w105);
    const price = SilkRoadUtil.getPrice(itemRefId);
    if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(MONEY, price)])) return;
    BeMgr.it.bindCode(target, CmdCode.SilkRoadBuy);
    await re.send7003({ itemRefId, price, count: 1 });
    UIHelper.showTips(Language.p305);
    if (!this.destroyed) this.onBought?.(itemRefId, this);
  }
}
