/*
 * Offers the effects of the running sale for exchange when a new one finds no room. Picking one
 * sends its index and closes after the answer; the button closes without sending anything. Either
 * way the closing is announced, and the battle view goes on from there.
 */
import { BargainEffectDialogUI } from '@gen/ui/bargain/BargainEffectDialogUI';
import { NotifyName } from '@/data/NotifyName';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BargainProxy } from './BargainProxy';

/** An effect was gained and others take all the room: one of them may go for it. */
export class BargainEffectDialog extends BaseMediator<BargainEffectDialogUI, [effectRefId: number]> {
  static readonly NAME = 'BargainEffectDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BargainEffectDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [effectRefId] = this.getArgs();
    const { name, desc } = BargainRefMgr.it.getEffect(effectRefId)!;
    ui.lbName.text = name;
    ui.lbDesc.text = desc;
    ui.list.array = BargainProxy.re.stageInfo!.effects;
    fitDialog(ui, ui.list);
    ui.list.onSelect = async (_, { index }) => {
      // The server is told which effect has to go, not which one comes; a request that fails
      // leaves the dialog open.
      await BargainProxy.re.sendReplaceEffect(index);
      this.onBtnClose();
    };
    ui.btnOk.onClick(() => this.onBtnClose());
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, BargainEffectDialog.NAME);
  }
}
