import { CmdCode } from '@gen/net';
import { SpokesmanRedBagDetailViewUI } from '@gen/ui/spokesman/SpokesmanRedBagDetailViewUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

/** The red packets of the last day: those to open first. */
export class SpokesmanRedBagDetailView extends BaseMediator<SpokesmanRedBagDetailViewUI> {
  static readonly NAME = 'SpokesmanRedBagDetailView';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanRedBagDetailViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SpokesmanInfo, CmdCode.SpokesmanTakeBag, CmdCode.SpokesmanBagBc];
  }

  override onInitUI() {
    const { boxEmpty } = this.ui;
    boxEmpty.lbEmpty.text = '今天还没有红包';
    boxEmpty.lbEmptyHint.text = '代言人也许正在数钱';
  }

  override draw() {
    const { list, boxEmpty } = this.ui;
    const { infoVO } = SpokesmanProxy.re;
    const order = (bag: (typeof infoVO.bag)[number]) => Number(!infoVO.canTake(bag));
    list.array = [...infoVO.bag].sort((a, b) => order(a) - order(b) || b.time - a.time);
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
  }
}
