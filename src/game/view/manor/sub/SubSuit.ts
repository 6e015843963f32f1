/*
 * Lists the furniture suits and opens a preview of the one that is tapped. The list is filled once
 * in onInitUI; later notifications only render its cells again.
 */
import { CmdCode } from '@gen/net';
import { SubSuitUI } from '@gen/ui/manor/SubSuitUI';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ManorSuitPreview } from '../ManorSuitPreview';

/** Furniture that belongs together. */
export class SubSuit extends BaseSubMediator<SubSuitUI> {
  static readonly NAME = 'SubSuit';

  init() {
    this.setViewComponent(new SubSuitUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.ManorTakeReward];
  }

  /**
   * Items and claimed rewards change how a suit looks, not which suits exist, so the array stays.
   */
  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell, _, suit) => cell.setData(suit);
    list.onSelect = (_, suit) => ViewMgr.it.push(ManorSuitPreview, suit);
    list.array = [...ManorSuitRefMgr.it.getRefs()];
  }
}
