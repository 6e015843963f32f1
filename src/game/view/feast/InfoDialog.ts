/*
 * Shows two lists: what the player decided at the tables, and the latest blows against the
 * trouble. `onInitUI` sets the row renderers once, and `draw` replaces the data from `FeastProxy`.
 * The feast's information and changes to the player's own info are the news it listens for.
 */
import { CmdCode, type net } from '@gen/net';
import { InfoDialogUI } from '@gen/ui/feast/InfoDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { FeastEventRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { awayFor } from '@/game/view/friend/FriendVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import type { Decision } from './feastRules';

/** What has happened at the feast lately: at the tables where the player had a word, and to its trouble. */
export class InfoDialog extends BaseMediator<InfoDialogUI> {
  static readonly NAME = 'InfoDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new InfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FeastInfo, CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { listTables, listHelpers } = this.ui;
    listTables.renderHandler = (cell, _, { eventRefId, choice }: Decision) => {
      // The `!` relies on a row for each event that the player's state names.
      const { name, choice1, choice2, result1, result2 } = FeastEventRefMgr.it.getEvent(eventRefId)!;
      // Choice 1 takes the first pair of texts; another value takes the second.
      cell.show(name, choice === 1 ? result1 : result2, choice === 1 ? choice1 : choice2);
    };
    listHelpers.renderHandler = (cell, _, { name, damage, at }: net.ICmdFeastBlow) =>
      cell.show(name!, `-${MathUtil.brief(Number(damage))}`, awayFor(Number(at)));
  }

  override draw() {
    const { listTables, listHelpers, lbNoTable, lbNoHelper } = this.ui;
    listTables.array = [...FeastProxy.re.getState().day.tables];
    // Without a trouble the list is empty, and the note for that case appears.
    listHelpers.array = FeastProxy.re.trouble?.latest ?? [];
    // The notes look at the arrays just set, so they have to come after them.
    lbNoTable.visible = !listTables.array.length;
    lbNoHelper.visible = !listHelpers.array.length;
    fitDialog(this.ui, listTables);
  }
}
