import { CmdCode } from '@gen/net';
import { GuildListDialogUI } from '@gen/ui/guild/GuildListDialogUI';
import { CGuideUid, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildCreateDialog } from './GuildCreateDialog';
import { GuildHelper } from './GuildHelper';
import { GuildJoinHelper } from './GuildJoinHelper';
import { GuildProxy } from './GuildProxy';

/** The guilds of the city. Who is in none can join or found one. */
export class GuildListDialog extends BaseMediator<GuildListDialogUI> {
  static readonly NAME = 'GuildListDialog';
  static readonly fnId = eOpenRefId.guild;

  private isLeaving = false;
  /** What the player has searched for. */
  private wanted?: string;
  private readonly wasMember = GlobalData.player.guildId > 0;

  init() {
    this.setViewComponent(new GuildListDialogUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid142, () => this.ui.btnRandom);
  }

  override listNotificationInterests() {
    const { GuildInfoList, GuildApply, GuildCancelApply, GuildInfo, GuildCreate } = CmdCode;
    return [GuildInfoList, GuildApply, GuildCancelApply, GuildInfo, GuildCreate];
  }

  override handleNotification(notification: Notification) {
    this.draw();
    const name = notification.getName();
    const isIn = (name === CmdCode.GuildInfo || name === CmdCode.GuildCreate) && !!GuildProxy.re.guildInfoData;
    if (isIn && !this.wasMember && !this.isLeaving) this.enter();
  }

  /** The court opens over the list: in the city between them other news would come up. No question stays behind. */
  private async enter() {
    this.isLeaving = true;
    await GuildHelper.open();
    ViewMgr.it.leave(this);
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guild;
    ui.btnSearch.onClick(() => this.search(ui.input.text.trim()));
    ui.input.button = ui.btnSearch;
    ui.btnRefresh.onClick(() => {
      ui.input.text = '';
      this.search('');
    });
    ui.btnRandom.onClick(event => GuildJoinHelper.joinAny(event));
    bindView(ui.btnCreate, GuildCreateDialog);
    if (this.wasMember) ui.list.bottom = 0;
  }

  override draw() {
    const { list, boxEmpty, btnRandom, btnCreate } = this.ui;
    list.array = GuildJoinHelper.getList();
    boxEmpty.visible = !list.array.length;
    // Whoever has been let in is not asked again while the court is on its way.
    for (const button of [btnRandom, btnCreate]) button.visible = !this.wasMember && !GlobalData.player.guildId;
  }

  private search(text: string) {
    this.wanted = text || undefined;
    this.askServer();
  }

  override askServer() {
    GuildProxy.re.sendGuildInfoListReqMsg(this.wanted);
  }
}
