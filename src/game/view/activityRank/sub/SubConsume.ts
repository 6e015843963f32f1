/*
 * Shows what was spent today, the change due for it and the time left until the day ends. The
 * label carries the sum shortened, the sentence below carries it in full.
 */
import { SubConsumeUI } from '@gen/ui/activityRank/SubConsumeUI';
import { MathUtil } from '@/data/MathUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { ContestPage } from '../ContestPage';
import { QIAN } from '../hosts';

/** What was spent today, and the change that a letter brings in the morning. */
export class SubConsume extends ContestPage<SubConsumeUI> {
  static readonly NAME = 'SubConsume';
  protected readonly host = QIAN;
  protected readonly words = '今天花的，多多都记着。零头明早送上门。';

  init() {
    this.setViewComponent(new SubConsumeUI());
  }

  protected fill() {
    const { lbSpent, lbChange, lbLine, lbTime } = this.ui;
    const { spentToday, change } = ActivityRankProxy.re;
    lbSpent.text = MathUtil.brief(spentToday);
    lbChange.text = `${change.sum}`;
    lbLine.text = !spentToday
      ? '一个子儿没动。多多的笔也歇着。'
      : change.isFull
        ? '零头到顶了。往后花的，就真是花了。'
        : `今天花了${spentToday}，明早找你${change.sum}`;
    // The next midnight by the server's clock: the start of its present day plus one day, in
    // milliseconds.
    const tomorrow = TimerUtils.zeroPoint(TimerUtils.serverTime) + TimerUtils.oneDayMilliseconds;
    lbTime.setData(tomorrow, '多多合上账本，还有{0}');
  }
}
