import { OfflineRewardViewUI } from '@gen/ui/building/OfflineRewardViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { showOfflineIncome } from './offlineIncome';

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
    showOfflineIncome();
  }
}
