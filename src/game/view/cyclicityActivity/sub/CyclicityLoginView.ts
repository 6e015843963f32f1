import { CmdCode, net } from '@gen/net';
import { CyclicityLoginVIewUI } from '@gen/ui/cyclicityActivity/CyclicityLoginVIewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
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
    this.list.array = days.slice(0, -1);
    this.last.setData(days.at(-1)!);
    this.btnTake.skin = isDue ? 'btn-yellow' : 'btn-grey';
    this.btnTake.label = isDue ? Language.p200 : CyclicityActivityProxy.re.isGoing ? '明天再来坐' : Language.p181;
    RPMgr.setIcon(isDue, this.btnTake);
  }

  private async take({ target }: ClickEvent) {
    const isDue = this.days.some(({ state }) => state === Achieved);
    if (!isDue)
      return UIHelper.showTips(CyclicityActivityProxy.re.isGoing ? '今天的坐过了，风还在头发里' : Language.p181);
    BeMgr.it.bindCode(target, CmdCode.CyclicityActivityTakeReward);
    showReward((await CyclicityActivityProxy.re.sendTakeReward(net.CmdCyclicityPage.CyclicityLogin)).reward);
  }
}
