/*
 * Shows the login days and one button that takes what is ready. With nothing ready the button
 * turns grey but still answers a tap, with a few words from farewell. draw and take both look the
 * goals up anew, so neither leans on what the other saw.
 */
import { CmdCode, net } from '@gen/net';
import { CyclicityLoginVIewUI } from '@gen/ui/cyclicityActivity/CyclicityLoginVIewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

const { Achieved } = net.TaskState;

/** A ride a day: something for each of the seven. */
export class CyclicityLoginView extends CyclicityLoginVIewUI {
  static readonly NAME = 'CyclicityLoginView';

  constructor() {
    super();
    this.btnTake.onClick(event => this.take(event));
  }

  private get days() {
    return getGoals(CyclicityActivityProxy.re.info, 'cyclicityActivityLoginRef');
  }

  draw() {
    const { days } = this;
    const isDue = days.some(({ state }) => state === Achieved);
    // The last day has a cell of its own outside the list: of seven days, six go here and the
    // seventh below. The table must not be empty.
    this.list.array = days.slice(0, -1);
    this.last.setData(days.at(-1)!);
    this.btnTake.skin = isDue ? 'btn-yellow' : 'btn-grey';
    // The first word of the pair goes on the button, the second is the tip that take shows.
    this.btnTake.label = isDue ? Language.p200 : this.farewell[0];
    RPMgr.setIcon(isDue, this.btnTake);
  }

  /** What the button says once he has been there today, and what he hears. */
  private get farewell() {
    // Over is asked first; then the last day is told apart from the others, as there is no
    // tomorrow to invite him to.
    const { isGoing, info } = CyclicityActivityProxy.re;
    if (!isGoing) return [Language.p181, Language.p181] as const;
    return DynamicActivityProxy.re.goesOnTomorrow(info.activityId)
      ? (['明天再来坐', '今天的坐过了，风还在头发里'] as const)
      : (['坐到站了', '今晚停轮子。票先留着，停了还能换东西'] as const);
  }

  private async take({ target }: ClickEvent) {
    const isDue = this.days.some(({ state }) => state === Achieved);
    if (!isDue) return UIHelper.showTips(this.farewell[1]);
    BeMgr.it.bindCode(target, CmdCode.CyclicityActivityTakeReward);
    // No refId is sent, so all days that wait are taken together.
    showReward((await CyclicityActivityProxy.re.sendTakeReward(net.CmdCyclicityPage.CyclicityLogin)).reward);
  }
}
