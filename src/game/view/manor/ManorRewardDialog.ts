import { CmdCode } from '@gen/net';
import type { ManorRewardRef } from '@gen/refs';
import { manorRewardDialogUI } from '@gen/ui/manor/manorRewardDialogUI';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Rewards for the number of kinds that the player owns: those to take first, the taken ones last. */
export class ManorRewardDialog extends BaseMediator<manorRewardDialogUI> {
  static readonly NAME = 'ManorRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new manorRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ManorTakeReward];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    this.draw();
  }

  private draw() {
    const rank = ({ refId }: ManorRewardRef) => Number(ManorProxy.re.hasReward(refId));
    const rows = ManorRewardRefMgr.it.getRefs().filter(({ suitId }) => !suitId);
    this.ui.list.array = rows.sort((a, b) => rank(a) - rank(b) || a.count - b.count);
  }
}
