/*
 * Picks the one line of table talk that fits the moment. A draw is judged first, by its best grade
 * and then by its size; with nothing drawn, the player's turns, boxes, free turn and tickets
 * decide. The first test that holds returns, so the order of the tests is the priority of the
 * lines.
 */
import { net } from '@gen/net';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import type { Stage } from '@/game/view/draw/drawOn';
import { TEN } from '@/game/view/draw/drawRules';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ActivityRankProxy } from './ActivityRankProxy';
import { GREAT, GREATEST } from './contestRules';

/** What is said at the table when somebody sits down, or when it has stopped. */
export function lineAfter(drawn: readonly net.ICmdDrawn[], { pool }: Pick<Stage, 'pool'>) {
  // A prize the pool does not list counts as grade 0 and so cannot lift the line.
  const gradeOf = ({ refId }: net.ICmdDrawn) => pool.prizes.find(prize => prize.refId === refId)?.grade ?? 0;
  // The extra 0 gives an empty draw a best grade of 0 instead of -Infinity.
  const best = Math.max(...drawn.map(gradeOf), 0);
  if (best >= GREATEST) return '停得真稳。它从来没给他这么停过。';
  if (best >= GREAT) return '一桌人都伸了脖子。没人伸筷子。';
  if (drawn.length >= TEN) return '连转十圈。铁算盘在门外数了四遍，还是十圈。';
  if (drawn.length) return '停了！近的先吃，远的看着吃。';
  if (!ActivityRankProxy.re.turns) return '输的请客。桌子停在谁面前，归谁。';
  const boxes = getGoals(ActivityRankProxy.re.info, 'activityRankBoxRef');
  if (boxes.some(({ state }) => state === net.TaskState.Achieved)) return '桌布底下有只盒子，贴着你的名。';
  if (DrawProxy.re.isFree(pool)) return '头一转不收票。我输的，我认。';
  if (ActivityRankProxy.re.isLate) return '洗碗的是输家。赢家在边上擦，擦得比他慢。';
  if (boxes.every(({ state }) => state === net.TaskState.Finished)) return '桌面转出一道印子。不磨了，留着认座。';
  if (!ItemUtils.getResItemNum(pool.ticket!)) return '没票也能坐。闻味儿不收钱。';
  return '坐。碗烫过了，筷子正好一双。';
}
