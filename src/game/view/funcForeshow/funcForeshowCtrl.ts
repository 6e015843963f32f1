import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { FuncForeshowProxy } from './FuncForeshowProxy';

class ForeshowFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(FuncForeshowProxy.re.news.length > 0, this.prePath());
    return true;
  }
}

/** A function that the player was waiting for has opened. */
class FuncForeshowCtrl extends RPBaseCtrl {
  protected readonly fn = new ForeshowFn(this, eOpenRefId.foreshow);

  override init() {
    EventCenter.ED.on(CmdCode.FuncOpenBc, this, this.throttle);
    this.throttle();
  }
}

export const funcForeshowCtrl = new FuncForeshowCtrl();
