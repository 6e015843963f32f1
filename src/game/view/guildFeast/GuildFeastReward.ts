/*
 * Shows the rewards for the places in the ranking. The rows are reference data and do not change
 * with the feast, so they are set once, and the dialog is fitted after that.
 */
import { GuildFeastRewardUI } from '@gen/ui/guildFeast/GuildFeastRewardUI';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the places on the feast's list are worth. */
export class GuildFeastReward extends BaseMediator<GuildFeastRewardUI> {
  static readonly NAME = 'GuildFeastReward';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastRewardUI());
  }

  override onInitUI() {
    this.ui.list.array = GuildFeastRefMgr.it.getRewardRefs();
    fitDialog(this.ui, this.ui.list);
  }
}
