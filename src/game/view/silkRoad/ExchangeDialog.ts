/*
 * Runs the trade in the city where the caravan stands: one list offers the city's goods, the other
 * holds what the caravan carries, and the cells of both share one picker. draw() fills the lists,
 * the load bar and the look of the sell button from SilkRoadProxy. A purchase reported by a cell
 * starts the flight of its icon in stow(), and sellAll() sends off the whole stock of each item
 * that brings a profit.
 */
import { CmdCode, type net } from '@gen/net';
import { ExchangeDialogUI } from '@gen/ui/silkRoad/ExchangeDialogUI';
import { CGuideUid, eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { exchangeLook } from './exchangeLook';
import { PriceDialog } from './PriceDialog';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadUtil } from './SilkRoadUtil';

/** The back of the camel that looks in. */
const BACK = { x: 590, y: 400 };
const FLIGHT_MS = 500;
const SIZE = 72;

/** Where the caravan buys the city's goods, and sells what it has brought. */
export class ExchangeDialog extends BaseMediator<ExchangeDialogUI> {
  static readonly NAME = 'ExchangeDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  /**
   * Read once when the window is made, and needed by init() for the house and the trader. The
   * goods on offer keep to this city for as long as the window lives.
   */
  private readonly city = SilkRoadRefMgr.it.getCityRef(SilkRoadProxy.re.getCurCity())!;

  init() {
    this._atlasNames = ['silkRoad'];
    this.setViewComponent(new ExchangeDialogUI());
    [this.ui.imgHouse.skin, this.ui.imgTrader.skin] = exchangeLook(this.city);
  }

  override listNotificationInterests() {
    return [CmdCode.SilkRoadInfo, CmdCode.SilkRoadBuy, CmdCode.SilkRoadSell, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui, city } = this;
    this.fitItemsTopHeight = [ui.boxTop, ui.boxScene];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.silkRoad;
    showCurrencies(ui, [Item.SILK_ROAD_COIN1, Item.SILK_ROAD_COIN2]);
    ui.lbCity.text = city.name;
    // The city must sell at least one good, since its first one supplies the speech.
    ui.lbSpeech.text = this.goods[0]!.why;
    // The price window starts at the first item carried, or at the city's first good when the
    // camels are empty.
    bindView(ui.btnPrice, PriceDialog, () => SilkRoadProxy.re.getItems()[0]?.itemRefId ?? this.goods[0]!.refId);
    ui.btnSell.onClick(event => this.sellAll(event));
    ui.picker.setRange(SilkRoadUtil.getTotal(), SilkRoadUtil.getTotal());
    ui.listBuy.renderHandler = (cell, _, itemRefId: number) => {
      cell.picker = ui.picker;
      cell.onBought = (id, { box }) => this.stow(id, box.toGlobal({ x: 0, y: 0 }));
      cell.setData(itemRefId);
    };
    ui.listSale.renderHandler = (cell, _, cargo: net.CmdSilkRoadItem) => {
      cell.picker = ui.picker;
      cell.setData(cargo);
    };
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid193, () => this.ui.listBuy.getCell(0)?.btnBuy);
  }

  private get goods() {
    return SilkRoadRefMgr.it.getItemRefs().filter(({ cityId }) => cityId === this.city.refId);
  }

  private get profitable() {
    // An item that would bring exactly nothing is treated like a loss and stays on the camels in
    // sellAll().
    return SilkRoadProxy.re.getItems().filter(item => SilkRoadUtil.getProfit(item) > 0);
  }

  override draw() {
    const { ui } = this;
    const { re } = SilkRoadProxy;
    const [count, total] = [re.getItemCount(), SilkRoadUtil.getTotal()];
    ui.picker.setRange(total);
    ui.listBuy.array = this.goods.map(({ refId }) => refId);
    ui.listSale.array = re.getItems();
    ui.lbLoad.text = StringUtil.format(Language.y73, count, total);
    // With 30 of 120 loaded the bar glides to 0.25.
    Tween.to(ui.barLoad, { value: count / total }, 200);
    ui.lbEmpty.visible = !count;
    ui.btnSell.skin = this.profitable.length ? 'btn-yellow' : 'btn-grey';
  }

  /** The good flies past the camel's nose onto its back. */
  private stow(itemRefId: number, from: { x: number; y: number }) {
    // The flight is only decoration, so leaving it out changes nothing about the purchase.
    if (wantsStillness()) return;
    const { boxScene } = this.ui;
    const skin = new ItemVO(itemRefId).getItemIcon();
    const good = boxScene.addChild(Object.assign(new Image(), { skin, width: SIZE, height: SIZE }));
    // The start comes in global coordinates, but the icon lives inside boxScene.
    good.position.copyFrom(boxScene.toLocal(from));
    Tween.to(good, { x: BACK.x }, FLIGHT_MS, Ease.linear);
    // An even x and an overshooting y bend the path. Both take the same time, so the icon can go
    // when this one ends.
    Tween.to(good, { y: BACK.y }, FLIGHT_MS, Ease.backOut, () => good.destroy());
  }

  private async sellAll({ target }: ClickEvent) {
    if (!this.profitable.length) return UIHelper.showTips(Language.w98);
    BeMgr.it.bindCode(target, CmdCode.SilkRoadSell);
    const { profit, reward } = await SilkRoadProxy.re.send7019(
      this.profitable.flatMap(cargo => SilkRoadUtil.getPieces(cargo, cargo.count)),
    );
    UIHelper.showTips(`这一趟赚了${profit.toLocaleString('en')}`);
    showReward(reward);
  }
}
