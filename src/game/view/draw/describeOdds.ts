import { ItemUtils } from '@/game/view/item/ItemUtils';
import { oddsOf, type Pool } from './drawRules';
import { gradeNames } from './gradeNames';

export const percent = (rate: number) => `${Number(rate.toFixed(rate < 1 ? 3 : 2))}%`;

/** What comes along with each draw. */
export const describeExtra = ({ extra = '' }: Pick<Pool, 'extra'>) =>
  ItemUtils.design2itemList(extra)
    .map(({ itemName, count }) => `${itemName}×${count}`)
    .join('、');

/** What holds for all prizes together: what is promised, what comes along, what becomes of a second one. */
export function describePool(pool: Pool) {
  const { sure, extra, prizes, paidADay } = pool;
  const good = oddsOf(pool).filter(({ prize }) => prize.grade >= (sure?.grade ?? 0));
  const once = good.reduce((sum, odds) => sum + odds.once, 0);
  const overall = good.reduce((sum, odds) => sum + odds.overall, 0);
  return [
    sure && `${sure.within}次以内必得${sure.name ?? `${gradeNames()[sure.grade]}品质`}`,
    sure && `单次${percent(once)}，连保底${percent(overall)}；下面的概率都连保底`,
    [extra && `每次另得${describeExtra(pool)}`, prizes.some(({ instead }) => instead) && '已经有的会换成别的']
      .filter(Boolean)
      .join('；'),
    paidADay && `用钻石每天最多补${paidADay}次`,
  ]
    .filter(Boolean)
    .join('<br>');
}

/** The same, and the chance of each prize. */
export function describeOdds(pool: Pool) {
  const lines = oddsOf(pool).map(({ prize, overall }) => {
    const [item] = ItemUtils.design2itemList(prize.reward);
    return `${item!.itemName}${item!.count > 1 ? `×${item!.count}` : ''} ${percent(overall)}`;
  });
  return `${describePool(pool)}<br><br>${lines.join('<br>')}`;
}
