/*
 * Lists the towns of a race in the order the standings give, marks the player's own, and opens the
 * people of a town on a tap. The data comes from the ConsumeRace of the activity; once that is
 * gone, draw closes the dialog.
 */
import { CmdCode } from '@gen/net';
import { KfLimitTimeConsumeServerRankDialogUI } from '@gen/ui/kfLimitRank/KfLimitTimeConsumeServerRankDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { AccountManager } from '@/login/AccountManager';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ConsumeRace } from './ConsumeRace';
import { KfLimitTimeConsumeServerListDialog } from './KfLimitTimeConsumeServerListDialog';

/** How the towns stand. A tap on one shows who has bought for it. It is opened with the activity's id. */
export class KfLimitTimeConsumeServerRankDialog extends BaseMediator<KfLimitTimeConsumeServerRankDialogUI, string> {
  static readonly NAME = 'KfLimitTimeConsumeServerRankDialog';
  override _atlasNames = ['activity'];

  init() {
    this.toDialog();
    this.setViewComponent(new KfLimitTimeConsumeServerRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo];
  }

  override draw() {
    const race = ConsumeRace.of(this.getArgs());
    if (!race) return this.destroy();
    const { list } = this.ui;
    // Without a login server, the town with id 1 is marked as the own one.
    const own = AccountManager.ins().getLoginServer()?.id ?? 1;
    list.renderHandler = (cell, _, row) => cell.setData(row, row.serverId === own);
    list.onSelect = (_, { serverId }) =>
      ViewMgr.it.push(KfLimitTimeConsumeServerListDialog, { race: race.info, serverId });
    // Empty until the ranking is there.
    list.array = race.ranks?.serverList ?? [];
    // Comes last, so that the dialog is fitted to the list as just filled.
    fitDialog(this.ui, list);
  }
}
