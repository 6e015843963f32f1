/*
 * Shows the rewards for ranks in two tabs, guilds first and persons second. `draw` shows
 * `listGuild` at tab index 0 and `listPerson` at any other, so the order of the labels in
 * `addTabItems` has to match that test. Changing the tab runs `draw` again.
 */
import { CmdCode } from '@gen/net';
import { InvestRankRewardDialogUI } from '@gen/ui/invest/InvestRankRewardDialogUI';
import { Language } from '@/data/Language';
import { InvestGuildRankRefMgr, InvestPersonalRankRefMgr } from '@/data/ref/InvestRefMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';

/** What the places of a season bring, and who holds the first three. */
export class InvestRankRewardDialog extends BaseTabMediator<InvestRankRewardDialogUI, { tabIndex?: number }> {
  static readonly NAME = 'InvestRankRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestRankRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestRank];
  }

  override addTabItems() {
    for (const label of [Language.rankNames.InvestGuild, Language.rankNames.InvestPersonal]) this.tab.addItem(label);
  }

  override onInitUI() {
    this.ui.lbTip.text = Language.c86;
    super.onInitUI();
  }

  override onTabChanged() {
    this.draw();
  }

  override draw() {
    const { listGuild, listPerson } = this.ui;
    listGuild.visible = this.tab.selectedIndex === 0;
    listPerson.visible = !listGuild.visible;
    // Both lists are filled on each draw, also the hidden one, so a change of tab needs no data
    // beyond the reference tables.
    listGuild.array = InvestGuildRankRefMgr.it.getRefs();
    listPerson.array = InvestPersonalRankRefMgr.it.getRefs();
  }
}
