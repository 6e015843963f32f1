import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { SpokesmanRewardRefMgr } from '@/data/ref/SpokesmanRewardRefMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { SpokesmanProxy } from './SpokesmanProxy';

const path = (name: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.spokesman), name);

export const RPSpokesmanPath = {
  worship: path('worship'),
  reward: path('reward'),
  bags: path('bags'),
  give: path('give'),
};

class SpokesmanFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { infoVO } = SpokesmanProxy.re;
    this.toggle(!infoVO.worshipped, RPSpokesmanPath.worship);
    this.toggle(
      SpokesmanRewardRefMgr.it.getRefs().some(ref => infoVO.getRewardState(ref) === net.TaskState.Achieved),
      RPSpokesmanPath.reward,
    );
    this.toggle(
      infoVO.bag.some(bag => infoVO.canTake(bag)),
      RPSpokesmanPath.bags,
    );
    const isGenerous = infoVO.given.includes(net.CmdSpokesmanBagKind.everybody);
    this.toggle(infoVO.isMine && !isGenerous, RPSpokesmanPath.give);
    return true;
  }
}

/** The badges of the spokesman's page: respects to pay, packets to open or to give, rewards. */
class SpokesmanCtrl extends RPBaseCtrl {
  protected readonly fn = new SpokesmanFn(this, eOpenRefId.spokesman);
  protected readonly causes = [
    CmdCode.SpokesmanInfo,
    CmdCode.SpokesmanWorship,
    CmdCode.SpokesmanReward,
    CmdCode.SpokesmanTakeBag,
    CmdCode.SpokesmanBagBc,
    CmdCode.SpokesmanGiveBag,
  ];
}

export const spokesmanCtrl = new SpokesmanCtrl();
