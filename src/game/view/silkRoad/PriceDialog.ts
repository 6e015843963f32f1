/*
 * Compares what one good fetches in different cities, with a row of icons to switch between goods.
 * The window's argument is the good shown first. Selecting another one, or askServer(), leads to
 * show(), which fills in the reference data at once and the city ratios when the reply comes.
 */
import { PriceDialogUI } from '@gen/ui/silkRoad/PriceDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SilkRoadProxy } from './SilkRoadProxy';

/** What a good costs in every city, the dearest first. */
export class PriceDialog extends BaseMediator<PriceDialogUI, number> {
  static readonly NAME = 'PriceDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  init() {
    this.toDialog();
    this._atlasNames = ['silkRoad'];
    this.setViewComponent(new PriceDialogUI());
  }

  override onInitUI() {
    const { listGoods } = this.ui;
    const wanted = this.getArgs();
    const carried = SilkRoadProxy.re.getItems().map(({ itemRefId }) => itemRefId);
    const others = SilkRoadRefMgr.it.getItemRefs().map(({ refId }) => refId);
    listGoods.renderHandler = ({ imgOn, imgQuality, imgIcon }, index, itemRefId: number) => {
      const item = new ItemVO(itemRefId);
      imgOn.visible = index === listGoods.selectedIndex;
      imgQuality.skin = PathUtil.getItemQualityBg(item.order);
      imgIcon.skin = item.getItemIcon();
    };
    listGoods.onSelect = (_, itemRefId: number) => this.show(itemRefId);
    // A Set keeps the first place of each id and drops repeats: wanted 7, carried 7 and 3, others
    // 1, 3 and 7 give 7, 3, 1. So index 0 is the wanted good.
    listGoods.array = [...new Set([wanted, ...carried, ...others])];
    listGoods.selectedIndex = 0;
  }

  /** At midnight prices change. */
  override askServer() {
    const { listGoods, lbTime } = this.ui;
    lbTime.setData(TimerUtils.getNowZeroPoint() + TimerUtils.oneDayMilliseconds, '{0}后换行情');
    // Asks again for the good selected now, so the list must have been filled by onInitUI()
    // before.
    this.show(listGoods.array[listGoods.selectedIndex]!);
  }

  private async show(itemRefId: number) {
    const { ui } = this;
    const { name, order, cityId, desc } = SilkRoadRefMgr.it.getItemRef(itemRefId)!;
    ui.lbName.text = name;
    ui.lbName.color = GameUtil.getOrderColor(order);
    ui.lbHome.text = Language.y80 + SilkRoadRefMgr.it.getCityRef(cityId)!.name;
    ui.lbDesc.text = desc;
    const { produceRatioInfo, sellRatioInfo } = await SilkRoadProxy.re.send7013(itemRefId);
    // The window may have closed during the wait.
    if (this.isShut) return;
    // Set anew for each good, before the array, because the cells need the id of the good whose
    // ratios they show.
    ui.listCity.renderHandler = (cell, _, ratio) => cell.show(ratio, itemRefId);
    ui.listCity.array = [produceRatioInfo, ...sellRatioInfo].sort((a, b) => b.ratio - a.ratio);
    fitDialog(ui, ui.listCity);
  }
}
