/*
 * Lists a fixed number of plan slots, filled or not, and refreshes them when a plan is saved or
 * renamed.
 */
import { CmdCode } from '@gen/net';
import { ManorPlanViewUI } from '@gen/ui/manor/ManorPlanViewUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PLANS_AT_MOST } from './manorRules';

/** Arrangements that the player keeps. */
export class ManorPlanView extends BaseMediator<ManorPlanViewUI> {
  static readonly NAME = 'ManorPlanView';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorPlanViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ManorSavePlan, CmdCode.ManorRenamePlan];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell, _, planId) => cell.setData(planId, () => this.onBtnClose());
    // Plan ids count from 1, so the first cell gets id 1 and the last one `PLANS_AT_MOST`.
    list.array = Array.from({ length: PLANS_AT_MOST }, (_, i) => i + 1);
  }
}
