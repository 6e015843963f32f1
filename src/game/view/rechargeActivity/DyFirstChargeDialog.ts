/*
 * Shows the gifts of three days that a first payment opens, and lets one button claim, explain or
 * lead to the diamonds. The states of the days, read from the proxy's offer, decide everything:
 * draw turns them into label and colour, and go runs through the same cases in the same order. If
 * one of the two changes, the other has to follow, or the button would do something else than it
 * says.
 */
import { CmdCode, net } from '@gen/net';
import { DyFirstChargeDialogUI } from '@gen/ui/dynamicActivity/dyFirstCharge/DyFirstChargeDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { DyFirstChargeProxy } from './DyFirstChargeProxy';

const { Accepted, Achieved } = net.TaskState;

/** What the first payment brings: a suit at once, and something on each of two more days. */
export class DyFirstChargeDialog extends BaseActivityMediator<DyFirstChargeDialogUI> {
  static readonly NAME = 'DyFirstChargeDialog';
  static readonly fnId = eOpenRefId.dyFirstCharge;

  init() {
    this.toDialog();
    this.setViewComponent(new DyFirstChargeDialogUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.firstCharge;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { boxModel, btnLater, btnGo } = this.ui;
    DressHelper.putModelWithSuit(boxModel, this.offer.suitId);
    btnLater.onClick(event => this.onBtnClose(event));
    btnGo.onClick(event => this.go(event));
  }

  private get offer() {
    // Looked up on each use, so a replaced offer is seen at once. The activity has to stay in the
    // map as long as the dialog reads it.
    return DyFirstChargeProxy.re.activityMap.get(this.getActivityId())!;
  }

  private get ready() {
    return this.offer.days.find(({ state }) => state === Achieved);
  }

  private get hasPaid() {
    // The first day's goal stands at Accepted until the payment, so any other state of it counts
    // as paid.
    return this.offer.days[0]!.state !== Accepted;
  }

  override draw() {
    const { list, btnGo, btnLater } = this.ui;
    const { days, suitId, isOver } = this.offer;
    // Just the first day, i = 0, carries the suit.
    list.array = days.map((day, i) => ({ day, suitId: i ? undefined : suitId }));
    btnLater.label = this.hasPaid ? '关上' : '先不买';
    // Ready is asked before paid. On a day with a gift to claim both hold, and the button has to
    // offer the gift.
    if (this.ready) Object.assign(btnGo, { skin: 'btn-yellow', label: Language.p200 });
    else if (this.hasPaid) Object.assign(btnGo, { skin: 'btn-grey', label: isOver ? Language.p201 : '明天再来' });
    else Object.assign(btnGo, { skin: 'btn-yellow', label: Language.p202 });
  }

  private go(event: ClickEvent) {
    const { ready } = this;
    if (ready) {
      BeMgr.it.bindCode(event.target, CmdCode.FirstChargeDailyReward);
      return claimAll(
        () => [this.ready].filter(day => !!day),
        ({ ref }) => DyFirstChargeProxy.re.sendReward(ref.refId),
      );
    }
    // Paid but nothing ready: either the days are all claimed, or the next one has yet to come.
    if (this.hasPaid) return UIHelper.showTips(this.offer.isOver ? '三天的都领过了' : '下一份明天才有');
    UIHelper.showRechargeDiamondView(event);
    this.destroy();
  }
}
