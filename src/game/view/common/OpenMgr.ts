import { Language } from '@/data/Language';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import type { ClickEvent } from '@/qj/engine';
import { FuncOpenProxy } from './FuncOpenProxy';
import { UIHelper } from './UIHelper';

/** Whether functions are open, and what players read of those that are not. */
export class OpenMgr {
  static readonly it = new OpenMgr();

  /** Id 0 stands for what is always open. */
  checkOpenId(fnId: number) {
    return !fnId || FuncOpenProxy.re.isOpen(fnId);
  }

  /** The lock text; empty for an open function. */
  checkOpen(fnId: number) {
    if (this.checkOpenId(fnId)) return '';
    return FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.desc || Language.l6;
  }

  /** When a closed function opens, for the little room that a locked control has; empty for an open one. */
  opensAt(fnId: number) {
    return this.checkOpenId(fnId) ? '' : `${FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.level}级开启`;
  }

  /** Tells the player why a function is closed. */
  checkTipsOpen(fnId: number, _event?: ClickEvent) {
    const text = this.checkOpen(fnId);
    if (text) UIHelper.showTips(text);
    return !text;
  }
}
