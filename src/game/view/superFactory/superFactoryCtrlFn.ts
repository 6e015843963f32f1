import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SuperFactoryProxy } from './SuperFactoryProxy';

const { canReceived, free, producing } = net.SuperFactoryState;
const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.supper), part);

/** Goods that wait, and a workshop in which nobody works. */
export const RPSuperFactoryPath = { goods: path('goods'), free: path(RPPath.SUPER_FACTORY_BUY) };

class SuperFactoryFn extends RPBaseFn {
  protected onCheck() {
    const { re } = SuperFactoryProxy;
    const has = (state: net.SuperFactoryState) => re.workshops.some(shop => re.getState(shop) === state);
    this.toggle(this.isUse() && has(canReceived), RPSuperFactoryPath.goods);
    this.toggle(this.isUse() && has(free), RPSuperFactoryPath.free);
    return this.isUse();
  }
}

class SuperFactoryCtrl extends RPBaseCtrl {
  protected readonly fn = new SuperFactoryFn(this, eOpenRefId.supper);
  protected readonly causes = [CmdCode.SuperFactoryInfo, CmdCode.SuperFactoryStart, CmdCode.SuperFactoryComplete];
  private waiting?: ReturnType<typeof setTimeout>;

  override stop() {
    super.stop();
    clearTimeout(this.waiting);
  }

  /** Checks again when the next ones come home. */
  override throttle() {
    super.throttle();
    clearTimeout(this.waiting);
    const { re } = SuperFactoryProxy;
    const ends = re.workshops.filter(shop => re.getState(shop) === producing).map(shop => re.getEndTime(shop));
    if (!ends.length) return;
    this.waiting = setTimeout(() => this.throttle(), Math.min(...ends) - TimerUtils.serverTime + 1);
  }

  /** A workshop that has just opened is known to the server. */
  override collect() {
    const collected = super.collect();
    collected.uiFnOpen.set(eOpenRefId.supper, () => SuperFactoryProxy.re.sendInfo());
    return collected;
  }
}

export const superFactoryCtrlFn = new SuperFactoryCtrl();
