/*
 * Shows how far the furniture collection has come: a count, a bar, an income bonus and one cell
 * for each furniture type. The buttons, the badge and the cell renderer are wired in onInitUI,
 * while draw reads the numbers afresh from ManorProxy and the reference tables and hands the types
 * to the list. Nothing is cached here, so running draw again is enough to bring the page up to
 * date.
 */
import { CmdCode } from '@gen/net';
import { SubCollectUI } from '@gen/ui/manor/SubCollectUI';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ManorProxy } from '../ManorProxy';
import { ManorRewardDialog } from '../ManorRewardDialog';
import { RPManorPath } from '../manorCtrl';
import { SuitAtrrDialog } from '../SuitAtrrDialog';

/** How much furniture the player has collected. */
export class SubCollect extends BaseSubMediator<SubCollectUI> {
  static readonly NAME = 'SubCollect';

  init() {
    this.setViewComponent(new SubCollectUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { list, btnAttr, btnReward } = this.ui;
    list.renderHandler = (cell, _, type) => cell.setData(type);
    bindView(btnAttr, SuitAtrrDialog);
    bindView(btnReward, ManorRewardDialog);
    RPMgr.setNode(btnReward, RPManorPath.reward);
  }

  override draw() {
    const { lbTotal, bar, lbRatio, list } = this.ui;
    const owned = ManorProxy.re.countCollected();
    const all = ManorFurnitureRefMgr.it.getRefs().length;
    lbTotal.text = `${owned}/${all}`;
    // A fraction, not a percentage: 30 pieces of 120 give 0.25.
    bar.value = owned / all;
    // The ratio is kept in hundredths of a per cent, so 250 is shown as 2.5%.
    lbRatio.text = `店铺收益+${ManorProxy.re.incomeRatio / 100}%`;
    // A copy, so the list doesn't hold the array of the reference table itself.
    list.array = [...ManorTypeRefMgr.it.getRefs()];
  }
}
