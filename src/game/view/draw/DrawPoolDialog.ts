import { DrawPoolDialogUI } from '@gen/ui/draw/DrawPoolDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { describePool } from './describeOdds';
import { oddsOf, type Pool } from './drawRules';

const GAP = 20;
const BOTTOM = 40;

/** All that can be drawn from a pool, the best first, each with its chance as it is. */
export class DrawPoolDialog extends BaseMediator<DrawPoolDialogUI, Pool> {
  static readonly NAME: string = 'DrawPoolDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new DrawPoolDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const pool = this.getArgs();
    ui.lbDesc.innerHTML = describePool(pool);
    ui.list.y = ui.lbDesc.y + ui.lbDesc.height + GAP;
    ui.list.array = oddsOf(pool).sort((a, b) => b.prize.grade - a.prize.grade || a.overall - b.overall);
    ui.list.height = Math.min(ui.list.contentSize, ui.height - BOTTOM - ui.list.y);
    ui.height = ui.list.y + ui.list.height + BOTTOM;
  }
}
