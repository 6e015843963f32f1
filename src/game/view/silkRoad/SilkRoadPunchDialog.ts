/*
 * Introduces one city, whose id is the argument the dialog is opened with. init builds the UI and
 * sets the two pictures, then onInitUI fills in the texts and lists the goods that the tables
 * assign to this city. The button leads on to the exchange.
 */
import { SilkRoadPunchDialogUI } from '@gen/ui/silkRoad/SilkRoadPunchDialogUI';
import { eOpenRefId } from '@/data/constants';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ExchangeDialog } from './ExchangeDialog';
import { exchangeLook } from './exchangeLook';

/** The caravan is in a city for the first time: who lives there, and what grows there. */
export class SilkRoadPunchDialog extends BaseMediator<SilkRoadPunchDialogUI, number> {
  static readonly NAME = 'SilkRoadPunchDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  private get city() {
    return SilkRoadRefMgr.it.getCityRef(this.getArgs())!;
  }

  init() {
    this.toDialog();
    this.setViewComponent(new SilkRoadPunchDialogUI());
    // exchangeLook returns a pair in this order, house before trader.
    [this.ui.imgHouse.skin, this.ui.imgTrader.skin] = exchangeLook(this.city);
  }

  override onInitUI() {
    const { ui, city } = this;
    ui.lbCity.text = city.name;
    ui.lbDesc.text = city.desc;
    ui.listGoods.array = SilkRoadRefMgr.it
      .getItemRefs()
      .filter(({ cityId }) => cityId === city.refId)
      .map(({ refId }) => new ItemVO(refId));
    ui.btnGo.onClick(() => {
      // Closes before the exchange is pushed, so this dialog does not stay open beneath it.
      this.destroy();
      ViewMgr.it.push(ExchangeDialog);
    });
  }
}
