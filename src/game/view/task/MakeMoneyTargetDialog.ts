/*
 * Shows the steps of income as tabs, with the reward and progress of the selected one. The list
 * comes from the table, while TaskProxy holds the income and the next target to claim. Opening
 * asks the server, and the reply fills the list and picks the step; later messages refresh what is
 * there. Whatever changes the selection ends in drawTarget.
 */
import { CmdCode } from '@gen/net';
import { MakeMoneyTargetDialogUI } from '@gen/ui/task/MakeMoneyTargetDialogUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { DollarRewardRefMgr } from '@/data/ref/DollarRewardRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { MakeMoneyView } from '@/game/view/makeMoney/MakeMoneyView';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { isClaimable, isClaimed, isReached } from './makeMoneyTarget';
import { TaskProxy } from './TaskProxy';

/** The ladder of incomes, with a reward on each step. */
export class MakeMoneyTargetDialog extends BaseMediator<MakeMoneyTargetDialogUI> {
  static readonly NAME = 'MakeMoneyTargetDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new MakeMoneyTargetDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.DollarRewardInfo, CmdCode.DollarRewardTake, CmdCode.DollarRewardInfoBc];
  }

  override handleNotification(notification: Notification) {
    const { targets } = this;
    const { listTab } = this.ui;
    const name = notification.getName();
    if (name === CmdCode.DollarRewardInfo) {
      listTab.array = [...targets];
      // The proxy counts from 1, the list from 0: target 3 selects index 2. After the last target
      // the proxy gives 0, so the index becomes -1 and nothing is selected.
      this.select(TaskProxy.re.getMoneyTask() - 1);
    } else if (name === CmdCode.DollarRewardTake) {
      listTab.refresh();
      // Moves on to the next step after a claim, but stays on the last: of 10 steps, index 9
      // remains 9.
      this.select(Math.min(listTab.selectedIndex + 1, targets.length - 1));
    } else this.drawTarget();
  }

  override onInitUI() {
    const { ui } = this;
    ui.listTab.renderHandler = (cell, index) => cell.draw(this.targets[index]!, index === ui.listTab.selectedIndex);
    ui.listTab.onSelect = () => this.drawTarget();
    UIHelper.bindClick(ui.btnGet, event => this.go(event));
  }

  override askServer() {
    TaskProxy.re.sendDollarRewardInfo();
  }

  private get targets() {
    return DollarRewardRefMgr.it.getAllRefs();
  }

  private get target() {
    // Undefined at index -1, which drawTarget takes to mean that all is done.
    return this.targets[this.ui.listTab.selectedIndex];
  }

  private select(index: number) {
    this.ui.listTab.selectedIndex = index;
    // An index of -1 has no tab to scroll to.
    if (index >= 0) this.ui.listTab.scrollTo(index);
    // Drawn here in any case, since the index may be the same as before, for instance after the
    // last step was claimed.
    this.drawTarget();
  }

  private drawTarget() {
    const { ui, target } = this;
    ui.boxTarget.visible = !!target;
    ui.boxDone.visible = !target;
    if (!target) return;
    const income = TaskProxy.re.getMoneyProgress();
    const claimed = isClaimed(target);
    const reached = isReached(target);
    ui.lbDesc.text = target.desc;
    ui.lbIncome.text = target.rewardDesc;
    ui.listReward.array = ItemUtils.design2itemList(target.reward);
    // The bar stops at full, while the text below shows the true income: 150 of 100 fills it to 1
    // and still reads 150.
    ui.pbIncome.value = Math.min(income / target.need, 1);
    ui.lbProgress.text = [income, target.need].map(coins => MathUtil.brief(coins) + Language.w229).join('/');
    ui.btnGet.label = reached ? (claimed ? Language.p201 : Language.p793) : Language.p792;
    ui.btnGet.skin = claimed ? 'btn-grey' : reached ? 'btn-green' : 'btn-yellow';
    ui.btnGet.disabled = claimed;
    RPMgr.setIcon(isClaimable(target), ui.btnGet);
  }

  private go({ target: button }: ClickEvent) {
    const target = this.target!;
    // The order of the checks matters: a step not reached yet leads to the place where money is
    // made, and only a reached one can go on to be claimed or refused.
    if (!isReached(target)) {
      BeMgr.it.bindView(MakeMoneyView.NAME, BeTransVO.create(button));
      return ViewMgr.it.push(MakeMoneyView);
    }
    // The take request names no step, so a step that is not claimable must be stopped here with a
    // tip.
    if (!isClaimable(target)) return UIHelper.showTips(Language.w89);
    BeMgr.it.bindCode(button, CmdCode.DollarRewardTake);
    return claimAll(
      () => this.targets.filter(isClaimable),
      () => TaskProxy.re.sendDollarRewardTake(),
    );
  }
}
