import { OfflineRewardViewUI } from '@gen/ui/building/OfflineRewardViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';

/** What the shops earned while the player was away. He has it already; here he reads of it. */
export class OfflineRewardView extends BaseMediator<OfflineRewardViewUI> {
  static readonly NAME = 'OfflineRewardView';
  static readonly fnId = eOpenRefId.offLine;

  init() {
    this.toDialog();
    this.setViewComponent(new OfflineRewardViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { time, dollar } = BuildingProxy.re.offlineIncome!;
    ui.lbTimeName.text = Language.p123;
    ui.lbTime.text = TimerUtils.leftTime(time);
    ui.lbDollar.text = MathUtil.brief(dollar);
    UIHelper.bindClick(ui.btnTake, () => this.onBtnClose());
  }

  override finalClose() {
    const { offlineIncome } = BuildingProxy.re;
    // Whoever is logged out while he reads gets no coins to see.
    if (!offlineIncome) return;
    BuildingProxy.re.offlineIncome = undefined;
    GameUtil.showItemCountFlyEffectByItemVO([new ItemVO(eCURRENCY_INITIAL_TYPE.DOLLAR, offlineIncome.dollar)]);
  }
}
