/*
 * Breaks one shop's income down into sections, and offers to reset the shop or to see which
 * talents suit it. The breakdown is built at each draw from the same parts that make up the total,
 * so the two agree. A reset runs through a check, a confirmation and a request, after which
 * BuildingProxy holds the new state and the reward is shown.
 */
import { CmdCode } from '@gen/net';
import { BuildingProfitDetailsDialogUI } from '@gen/ui/building/BuildingProfitDetailsDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingRecommendTalentDialog } from './BuildingRecommendTalentDialog';
import { BuildingUtil } from './BuildingUtil';
import { incomeSections } from './incomeSections';
import { SHOP_CHANGES } from './shopChanges';

/** Where a shop's income comes from. */
export class BuildingProfitDetailsDialog extends BaseMediator<BuildingProfitDetailsDialogUI, number> {
  static readonly NAME = 'BuildingProfitDetailsDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingProfitDetailsDialogUI());
  }

  override listNotificationInterests() {
    return SHOP_CHANGES;
  }

  private get shop() {
    return BuildingProxy.re.getIndustryInfoVO(this.getArgs())!;
  }

  override onInitUI() {
    const { ui } = this;
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showSysDescView(eSystemType.income));
    UIHelper.bindClick(ui.btnReset, event => this.reset(event));
    bindView(ui.btnRecommend, BuildingRecommendTalentDialog, () => this.shop.refId);
  }

  override draw() {
    this.ui.labProfitSpeed.text = `${MathUtil.brief(BuildingUtil.getShopIncome(this.shop))}/分`;
    this.ui.list.array = incomeSections(BuildingUtil.getIncomeParts(this.shop), BuildingUtil.getCityIncome());
  }

  private reset({ target }: ClickEvent) {
    const { refId, level, workerNum } = this.shop;
    // Both must be true to refuse: a shop at level 1 with one worker can still be reset, and so
    // can one at level 2 without workers.
    if (level === 1 && !workerNum) return UIHelper.showTips(Language.p273);
    // The refId was read before the question, so the request concerns the shop that was open when
    // he tapped.
    UIHelper.showConfirmView(Language.p778, async () => {
      BeMgr.it.bindCode(target, CmdCode.ResetIndustry);
      // The reward is known only from the reply. If the request is rejected, nothing is shown as
      // received.
      const { reward } = await BuildingProxy.re.sendResetIndustry(refId);
      showReward(reward);
    });
  }
}
