/*
 * Lists the robberies at the player's table from his stored state, and listens for changes to that
 * state.
 */
import { CmdCode } from '@gen/net';
import { RevengeDialogUI } from '@gen/ui/feast/RevengeDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import { sayingFor } from './feastWords';

/** Who has helped himself at the player's table. */
export class RevengeDialog extends BaseMediator<RevengeDialogUI> {
  static readonly NAME = 'RevengeDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new RevengeDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override draw() {
    const { list, lbEmpty } = this.ui;
    // `toReversed` makes a copy, so the stored order stays as it is while the last entry comes
    // first.
    list.array = FeastProxy.re.getState().robbed.toReversed();
    lbEmpty.text = list.array.length ? '' : sayingFor('peace');
    fitDialog(this.ui, list);
  }
}
