import type { net } from '@gen/net';
import { SoulmateRandomDialogUI } from '@gen/ui/soulmate/SoulmateRandomDialogUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Whom the player met on a long way, and what he brought home. Each scene can be seen afterwards. */
export class SoulmatePopupDialog extends BaseMediator<SoulmateRandomDialogUI, net.CmdSoulmateRandomDialogInfo[]> {
  static readonly NAME = 'SoulmatePopupDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateRandomDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const meetings = this.getArgs();
    const reward: ItemVO[] = [];
    ItemUtils.addItem(reward, ItemUtils.server2itemList(meetings.flatMap(meeting => meeting.reward)));
    ui.list.array = meetings;
    ui.listReward.array = reward;
  }
}
