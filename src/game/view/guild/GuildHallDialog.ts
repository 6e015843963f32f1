/*
 * Holds three tabs about the player's guild and keeps the last one for its leader. Views, tab
 * labels and the lock are tied together only by position, so their order has to agree.
 */
import { GuildHallDialogUI } from '@gen/ui/guild/GuildHallDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GuildApplyView } from './sub/GuildApplyView';
import { GuildInfoView } from './sub/GuildInfoView';
import { GuildMemberListView } from './sub/GuildMemberListView';

/**
 * Counts from zero: the place of GuildApplyView in getSubNameList and of its label in addTabItems.
 * Move one and the lock falls on the wrong tab.
 */
const APPLICATIONS = 2;

/** The guild's papers, its people, and who would like to be one of them. */
export class GuildHallDialog extends BaseTabMediator<GuildHallDialogUI> {
  static readonly NAME = 'GuildHallDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.setViewComponent(new GuildHallDialogUI());
  }

  override isThere() {
    // Refuses silently, where GuildMediator would also show a tip.
    return !!GuildProxy.re.guildInfoData;
  }

  override getSubNameList() {
    return [GuildInfoView, GuildMemberListView, GuildApplyView];
  }

  override addTabItems() {
    this.tab.addItem('商会信息');
    this.tab.addItem('成员信息');
    RPMgr.setNode(this.tab.addItem('申请列表'), GuildConst.HALL_APPLY_RED_POINT_PATH);
  }

  override isTabOpen(index: number) {
    // Asked anew at each call, so a change of leadership counts from the next one.
    return index !== APPLICATIONS || GuildProxy.re.isLeader;
  }

  override showLockTip() {
    UIHelper.showTips(GuildConst.GUILD_JURISDICTION_NOT_ENOUGH_TIP_1);
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guild;
    super.onInitUI();
  }
}
