import { EasyPassLevelDialogUI } from '@gen/ui/easyPass/EasyPassLevelDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { Stop } from '@/game/view/road/stops';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EasyPassProxy } from './EasyPassProxy';

/** A level of the pass: what the neighbours tell of it, and all that it brings. */
export class EasyPassLevelDialog extends BaseMediator<EasyPassLevelDialogUI, Stop> {
  static readonly NAME = 'EasyPassLevelDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new EasyPassLevelDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { refId, free, paid, isReached } = this.getArgs();
    this.setTitle(`${refId}级`);
    ui.lblText.text = isReached ? this.tale : `${GlobalData.player.nickname}还在路上。走到了，再往下讲。`;
    ui.listFree.array = ItemUtils.design2itemList(free!.reward);
    ui.listPaid.array = ItemUtils.design2itemList(paid!.reward);
  }

  /** Not every level has something new to tell. */
  private get tale() {
    const { refId } = this.getArgs();
    return EasyPassProxy.re.refsOf('easyPassBaseRef').findLast(row => row.refId <= refId && row.text)!.text!;
  }
}
