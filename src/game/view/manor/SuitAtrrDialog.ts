/*
 * Fills a dialog with the summed shop bonus on top and one row for each suit below, where a suit
 * counts as complete once the number of collected pieces equals the number of pieces it has.
 */
import type { ManorSuitRef } from '@gen/refs';
import { SuitAtrrDialogUI } from '@gen/ui/manor/SuitAtrrDialogUI';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';
import { suitFurniture } from './manorRules';

/** What every suit adds to the income of the shops. */
export class SuitAtrrDialog extends BaseMediator<SuitAtrrDialogUI> {
  static readonly NAME = 'SuitAtrrDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SuitAtrrDialogUI());
  }

  override onInitUI() {
    const { lbTotal, list } = this.ui;
    // Ratios are in ten-thousandths, so dividing by 100 gives percent: 250 is shown as 2.5%.
    lbTotal.text = `店铺收益共+${ManorProxy.re.incomeRatio / 100}%`;
    list.renderHandler = ({ lbName, lbRatio }, _, { id, name, ratio }: ManorSuitRef) => {
      const complete = ManorProxy.re.countCollected(id) === suitFurniture(id).length;
      lbName.text = `${name}套装`;
      lbRatio.text = `+${ratio / 100}%${complete ? '' : ' (未集齐)'}`;
      lbRatio.color = complete ? '#2E8B45' : '#94674A';
    };
    list.array = [...ManorSuitRefMgr.it.getRefs()];
  }
}
