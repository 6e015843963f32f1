/*
 * Announces a run of the egg machine with its dates and leads on to the machine itself. Opening it
 * already tells the server that the player knows of this run. How it is left decides whether
 * ACTIVITY_VIEW_CLOSE goes out at the end.
 */
import { net } from '@gen/net';
import { WelfRechargeEggLoginViewUI } from '@gen/ui/welfare/WelfRechargeEggLoginViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { WelfareProxy } from './WelfareProxy';
import { WelfareRechargeEggView } from './WelfareRechargeEggView';

const { p44, p45, p46 } = Language;
const dayOf = (time: number) => TimerUtils.timeFormat(time, `MM${p45}dd${p46}`);

/** Tells who comes that the hen is there. */
export class WelfareRechargeEggLoginView extends BaseActivityMediator<WelfRechargeEggLoginViewUI> {
  static readonly NAME = 'WelfareRechargeEggLoginView';
  static readonly fnId = eOpenRefId.rechargeEgg;

  /** Cleared when he goes to her. */
  _openOfflineRewardView = true;

  init() {
    this.toDialog();
    this.setViewComponent(new WelfRechargeEggLoginViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.rechargeEgg;
  }

  override onInitUI() {
    const { imgBg, imgEnter, lbDesc } = this.ui;
    const { openTime, closeTime, activityId } = this.activity!;
    // One millisecond is taken off because closeTime is the first moment after the run. A run
    // closing on 8 May at 00:00 reads as lasting until 7 May.
    lbDesc.text = `${p44}:${dayOf(openTime)}-${dayOf(closeTime - 1)}`;
    for (const node of [imgBg, imgEnter]) node.onClick(event => this.enter(event));
    WelfareProxy.re.noteEggLogin(activityId);
  }

  private enter({ target }: ClickEvent) {
    BeMgr.it.bindView(WelfareRechargeEggView.NAME, BeTransVO.create(target));
    ViewMgr.it.push(WelfareRechargeEggView);
    // Must come before the closing, since finalClose reads it to decide whether to notify.
    this._openOfflineRewardView = false;
    this.onBtnClose();
  }

  /**
   * Only a player who left without going to the machine causes the notification.
   */
  override finalClose() {
    if (this._openOfflineRewardView)
      this.sendNotification(NotifyName.ACTIVITY_VIEW_CLOSE, WelfareRechargeEggLoginView.NAME);
  }
}
