import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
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
  protected readonly causes = [CmdCode.FuncOpenBc, CmdCode.PlayerAppendInfoSave];
}

export const funcForeshowCtrl = new FuncForeshowCtrl();
