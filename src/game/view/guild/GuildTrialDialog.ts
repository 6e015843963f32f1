/*
 * Sets up a window with two tabs, the ranking by damage and the rewards for it. Views and labels
 * are given in two separate methods, so a new tab needs an entry in both, at the same place. The
 * rest of the work with tabs is left to BaseTabMediator.
 */
import { GuildTrialDialogUI } from '@gen/ui/guild/GuildTrialDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { GuildTrialDamageRankView } from './sub/GuildTrialDamageRankView';
import { GuildTrialRankRewardView } from './sub/GuildTrialRankRewardView';

/** Who has done how much in this week's trials, and what it will bring. */
export class GuildTrialDialog extends BaseTabMediator<GuildTrialDialogUI> {
  static readonly NAME = 'GuildTrialDialog';
  static readonly fnId = eOpenRefId.guildTrial;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildTrialDialogUI());
  }

  override getSubNameList() {
    return [GuildTrialDamageRankView, GuildTrialRankRewardView];
  }

  override addTabItems() {
    for (const label of [Language.Lang.lb58, Language.Lang.lb59]) this.tab.addItem(label);
  }

  override onInitUI() {
    // The script on the button has to know which system it speaks for; it is told before the base
    // class goes on with the setup.
    this.ui.btnDesc.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guildTrial;
    super.onInitUI();
  }
}
