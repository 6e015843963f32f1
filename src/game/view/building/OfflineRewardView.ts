import { OfflineRewardViewUI } from '@gen/ui/building/OfflineRewardViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { showOfflineIncome } from './offlineIncome';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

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
    ui.lbTime.text = TimerUtils.countDown(time);
    // What a large city earns in months is more than anybody can hold.
    if (ItemProxy.re.getCount(DOLLAR) === Number.MAX_SAFE_INTEGER) ui.lbDollarName.text = '钱匣满了，只装下';
    ui.lbDollar.text = MathUtil.brief(dollar);
    UIHelper.bindClick(ui.btnTake, () => this.onBtnClose());
  }

  override finalClose() {
    showOfflineIncome();
  }
}
