/*
 * Sets the red points of the factory whenever one of its causes comes in. The fn compares the
 * workshops known to the proxy, and the ctrl asks the server for them again when the feature
 * opens.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { SuperFactoryProxy } from './SuperFactoryProxy';

const { free } = net.SuperFactoryState;
const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.supper), part);

/** Goods that wait, and a workshop in which nobody works. */
export const RPSuperFactoryPath = { goods: path('goods'), free: path(RPPath.SUPER_FACTORY_BUY) };

class SuperFactoryFn extends RPBaseFn {
  protected onCheck() {
    const { re } = SuperFactoryProxy;
    // A finished trip whose goods still wait counts as busy too, as only the state free is left
    // out.
    const busy = re.workshops.filter(({ state }) => state !== free);
    // The goods point gets the earliest end of a trip rather than a yes or no. With no busy
    // workshop Math.min has no arguments and gives Infinity, a time that never comes.
    this.toggle(this.isUse() && Math.min(...busy.map(shop => re.getEndTime(shop))), RPSuperFactoryPath.goods);
    this.toggle(this.isUse() && busy.length < re.workshops.length, RPSuperFactoryPath.free);
    return this.isUse();
  }
}

class SuperFactoryCtrl extends RPBaseCtrl {
  protected readonly fn = new SuperFactoryFn(this, eOpenRefId.supper);
  protected readonly causes = [CmdCode.SuperFactoryInfo, CmdCode.SuperFactoryStart, CmdCode.SuperFactoryComplete];

  /** A workshop that has just opened is known to the server. */
  override collect() {
    const collected = super.collect();
    collected.uiFnOpen.set(eOpenRefId.supper, () => SuperFactoryProxy.re.sendInfo());
    return collected;
  }
}

export const superFactoryCtrlFn = new SuperFactoryCtrl();
