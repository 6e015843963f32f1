/*
 * Shows the kinds of project from the tables as cards, with a text for the selected one. The
 * tables give the rows, and the history in InvestmentProxy decides how much of a row may be read.
 * Both a click and a redraw end in tell, which writes either the task that leads to the kind or
 * its name and description.
 */
import { CmdCode } from '@gen/net';
import type { InvestmentRef } from '@gen/refs';
import { InvestmentListOverviewUI } from '@gen/ui/investment/InvestmentListOverviewUI';
import { eOpenRefId } from '@/data/constants';
import { InvestmentRefMgr } from '@/data/ref/InvestmentRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentUtils } from './InvestmentUtils';
import { conditionOf } from './investmentRules';
import type { InvestmentListOverviewItem } from './item/InvestmentListOverviewItem';

/** All that can be developed, what of it the player has made, and how he gets to know the rest. */
export class InvestmentListOverview extends BaseMediator<InvestmentListOverviewUI> {
  static readonly NAME = 'InvestmentListOverview';
  static readonly fnId = eOpenRefId.investor;

  init() {
    this.toDialog();
    this.setViewComponent(new InvestmentListOverviewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentHistoryBc];
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell: InvestmentListOverviewItem, index, ref: InvestmentRef) => {
      cell.setData(ref);
      cell.imgCard.skin = index === list.selectedIndex ? 'card-hot' : 'card';
    };
    list.onSelect = (_, ref) => this.tell(ref);
    list.selectedIndex = 0;
  }

  override draw() {
    const { ui } = this;
    const refs = InvestmentRefMgr.it.getRefs();
    // A missing history entry and one with count 0 both mean not made yet. With 12 rows, 5 of them
    // with a count above 0, the label ends in 5/12.
    const made = refs.filter(({ refId }) => InvestmentProxy.re.getInvestmentHistoryInfoVO(refId)?.count);
    ui.lbCount.text = `做出过 ${made.length}/${refs.length} 种`;
    ui.list.array = refs;
    // New history can change the text of the selected row while the selection stays the same, so
    // it is written again here.
    this.tell(refs[ui.list.selectedIndex]!);
  }

  private tell(ref: InvestmentRef) {
    const { lbName, lbText } = this.ui;
    const history = InvestmentProxy.re.getInvestmentHistoryInfoVO(ref.refId);
    const condition = conditionOf(ref);
    // A row without a history entry is as locked as one with unlocked false. Without a condition
    // there is no task to name, so such a row shows its name at once.
    const task = !history?.unlocked && condition && InvestmentUtils.investmentTask(condition);
    lbName.text = task ? '还是个秘密' : ref.name;
    if (task) lbText.text = `${task.name}（${task.currNum}/${task.totalNum}）`;
    else lbText.text = history?.count ? `${ref.desc}\n买的人说：${ref.buyers}` : ref.desc;
  }
}
