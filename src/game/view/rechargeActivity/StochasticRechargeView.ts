/*
 * Shows the envelope dialog of one activity: the sure item, the chance of each lot and a button
 * that follows the state of the goal. The offer and its goal are looked up anew at each use, so
 * draw and go work with the present state rather than one kept from the opening. A click opens the
 * envelope, leads to the recharge view or only shows a tip.
 */
import { CmdCode, net } from '@gen/net';
import { StochasticRechargeViewUI } from '@gen/ui/dynamicActivity/stochasticRecharge/StochasticRechargeViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StochasticRechargeProxy } from './StochasticRechargeProxy';

const { Achieved, Finished } = net.TaskState;

/** Whoever has paid something today opens an envelope with change. It says what may be in it. */
export class StochasticRechargeView extends BaseActivityMediator<StochasticRechargeViewUI> {
  static readonly NAME = 'StochasticRechargeView';
  static readonly fnId = eOpenRefId.StochasticRecharge;

  init() {
    this.toDialog();
    this.setViewComponent(new StochasticRechargeViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.stochasticRecharge;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const lots = this.offer.getRefs('stochasticLotRef');
    // Weights are relative, so each is divided by their sum: lots of 1 and 3 get 25 and 75
    // percent.
    const all = lots.reduce((sum, { weight }) => sum + weight, 0);
    // The goal's own reward is what every envelope holds; the text names its first item only, so
    // the table must give at least one.
    const [sure] = ItemUtils.design2itemList(this.goal.ref.reward);
    this.ui.lbText.text = `今天充过值，就能拆一个，多少都算。\n里面一定有${sure!.count}${sure!.itemName}。`;
    this.ui.list.array = lots.map(({ reward, weight }) => ({ reward, chance: (weight / all) * 100 }));
    this.ui.btnOpen.onClick(event => this.go(event));
  }

  /**
   * Needs the activity to be known to the proxy still; activityMap makes new objects at each call,
   * so nothing should be stored on them.
   */
  private get offer() {
    return StochasticRechargeProxy.re.activityMap.get(this.getActivityId())!;
  }

  private get goal() {
    return this.offer.getGoals('stochasticRechargeRef')[0]!;
  }

  override draw() {
    const { state } = this.goal;
    const isOpened = state === Finished;
    this.ui.btnOpen.skin = isOpened ? 'btn-grey' : 'btn-yellow';
    this.ui.btnOpen.label = isOpened
      ? this.goesOnTomorrow
        ? '明天再来'
        : '都拆完了'
      : state === Achieved
        ? '拆开'
        : Language.p202;
  }

  private async go({ target }: ClickEvent) {
    const { state, activityId } = this.goal;
    if (state === Finished) return UIHelper.showTips('今天的拆过了');
    // Nothing paid yet: the dialog closes before the recharge view takes its place.
    if (state !== Achieved) {
      this.destroy();
      return UIHelper.showRechargeDiamondView();
    }
    BeMgr.it.bindCode(target, CmdCode.StochasticRechargeOpen);
    showReward((await StochasticRechargeProxy.re.requestOpen(activityId)).reward);
  }
}
