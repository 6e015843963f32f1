import { DrawPoolDialogUI } from '@gen/ui/draw/DrawPoolDialogUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { oddsOf, type Pool } from './drawRules';
import { gradeNames } from './gradeNames';
import { percent } from './item/DrawPrizeItem';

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
    ui.lbDesc.innerHTML = describeOdds(pool);
    ui.list.y = ui.lbDesc.y + ui.lbDesc.height + GAP;
    ui.list.height = ui.height - BOTTOM - ui.list.y;
    ui.list.array = oddsOf(pool).sort((a, b) => b.prize.grade - a.prize.grade || a.overall - b.overall);
  }
}

/** What holds for all prizes together: what is promised, what comes along, what becomes of a second one. */
export function describeOdds(pool: Pool) {
  const { sure, extra, prizes } = pool;
  const name = (cell: string) =>
    ItemUtils.design2itemList(cell)
      .map(one => `${one.itemName}×${one.count}`)
      .join('、');
  const good = oddsOf(pool).filter(({ prize }) => prize.grade >= (sure?.grade ?? 0));
  const once = good.reduce((sum, odds) => sum + odds.once, 0);
  const overall = good.reduce((sum, odds) => sum + odds.overall, 0);
  return [
    sure && `${sure.within}次以内必得${sure.name ?? `${gradeNames()[sure.grade]}品质`}`,
    sure && `单次${percent(once)}，连保底${percent(overall)}；下面的概率都连保底`,
    [extra && `每次另得${name(extra)}`, prizes.some(({ instead }) => instead) && '已经有的会换成别的']
      .filter(Boolean)
      .join('；'),
  ]
    .filter(Boolean)
    .join('<br>');
}
