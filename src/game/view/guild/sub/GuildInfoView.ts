/*
 * Draws the guild's profile and log from GuildProxy and offers the edits that the player's rank
 * allows. Nothing is kept here: draw reads guildInfoData, powerType and logs afresh, so it can run
 * again at any time. Changes leave by two ways, through the dialogs bound to the buttons in
 * onInitUI, or straight to GuildProxy for the auto-apply box and the exit button. Neither way
 * alters the labels itself; they follow what GuildProxy holds at the next draw.
 */
import { CmdCode, net } from '@gen/net';
import { GuildInfoViewUI } from '@gen/ui/guild/GuildInfoViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { GuildBadgeDialog } from '../GuildBadgeDialog';
import { GuildChairmanTransferListDialog } from '../GuildChairmanTransferListDialog';
import { GuildChangeAnnouncementDialog } from '../GuildChangeAnnouncementDialog';
import { GuildChangeDeclarationDialog } from '../GuildChangeDeclarationDialog';
import { GuildChangeNameDialog } from '../GuildChangeNameDialog';
import { GuildConst } from '../GuildConst';
import { GuildMainShowVO } from '../GuildMainShowVO';
import { GuildProxy } from '../GuildProxy';
import {
  canChange,
  GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
  GUILD_INFO_CHANGE_TYPE_AUTO_APPLY,
  GUILD_INFO_CHANGE_TYPE_BADGE,
  GUILD_INFO_CHANGE_TYPE_DECLARATION,
  GUILD_INFO_CHANGE_TYPE_NAME,
  LEAVE_LOSS,
  REJOIN_HOURS,
} from '../guildRules';

/** What the guild says of itself, and what happened there. Leaders find their pencils here. */
export class GuildInfoView extends BaseSubMediator<GuildInfoViewUI> {
  static readonly NAME = 'GuildInfoView';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.setViewComponent(new GuildInfoViewUI());
  }

  override listNotificationInterests() {
    const { GuildInfo, GuildChangeBaseInfoBc, GuildMemberTypeBc, GuildLogInfoList, GuildLogInfoBc } = CmdCode;
    return [GuildInfo, GuildChangeBaseInfoBc, GuildMemberTypeBc, GuildLogInfoList, GuildLogInfoBc];
  }

  override onInitUI() {
    const { ui } = this;
    // The buttons are bound once, whatever the rank; draw decides later which of them can be seen.
    bindView(ui.btnBadge, GuildBadgeDialog);
    bindView(ui.btnName, GuildChangeNameDialog);
    bindView(ui.btnBulletin, GuildChangeAnnouncementDialog);
    bindView(ui.btnDeclaration, GuildChangeDeclarationDialog);
    bindView(ui.btnTransfer, GuildChairmanTransferListDialog);
    // The request carries its value as text, so the tick goes through Number first: true becomes
    // '1' and false becomes '0'.
    ui.checkAuto.onChange = isOpen => {
      BeMgr.it.bindCode(ui.checkAuto, CmdCode.GuildChangeBaseInfo);
      GuildProxy.re.sendGuildChangeBaseInfoReqMsg(GUILD_INFO_CHANGE_TYPE_AUTO_APPLY, `${Number(isOpen)}`);
    };
    ui.btnExit.onClick(event => this.leave(event));
  }

  override askServer() {
    // Only the log is asked for. The guild's own data is used as GuildProxy holds it, and draw has
    // to cope when there is none yet.
    GuildProxy.re.sendGuildLogInfoListReqMsg();
  }

  override draw() {
    const { ui } = this;
    const { guildInfoData, powerType, logs } = GuildProxy.re;
    // Without guild data the labels, list and buttons stay as they were.
    if (!guildInfoData) return;
    const guild = new GuildMainShowVO(guildInfoData);
    const { name, guildId, level, presidentName, declaration, autoApply } = guild.base;
    ui.imgBadge.skin = guild.badge;
    ui.lbName.text = name;
    ui.lbFacts.text = `${level}级　编号 ${guildId}　会长 ${presidentName}`;
    // progress is a pair with the label first and the value second; both go into the bar in one
    // assignment.
    [ui.barExp.label, ui.barExp.value] = guild.progress;
    // An empty bulletin gets the standing text just as a missing one does, which ?? would not do.
    ui.lbBulletin.text = guildInfoData.bulletin || Language.p647;
    ui.lbDeclaration.text = declaration;
    ui.checkAuto.selected = autoApply;
    // toReversed makes a copy. Reversing in place would turn the proxy's own log round at every
    // draw.
    ui.list.array = logs.toReversed();
    for (const [node, change] of [
      [ui.btnBadge, GUILD_INFO_CHANGE_TYPE_BADGE],
      [ui.btnName, GUILD_INFO_CHANGE_TYPE_NAME],
      [ui.btnBulletin, GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT],
      [ui.btnDeclaration, GUILD_INFO_CHANGE_TYPE_DECLARATION],
      [ui.checkAuto, GUILD_INFO_CHANGE_TYPE_AUTO_APPLY],
    ] as const) {
      // Each node is judged by its own kind of change, so a rank may see some of the five and not
      // the others.
      node.visible = canChange(powerType, change);
    }
    // This has to follow the loop, which has just settled whether the box can be seen. Without the
    // box the log moves up by 66, from 548 to 482.
    ui.boxLogs.top = ui.checkAuto.visible ? 548 : 482;
    const isPresident = powerType === net.CmdMemberType.PRESIDENT;
    ui.btnTransfer.visible = isPresident;
    // The exit button makes room for the transfer button, which only the president sees: it stands
    // at 386 for him and at 205 for others.
    ui.btnExit.x = isPresident ? 386 : 205;
    ui.btnExit.label = isPresident ? '解散商会' : '退出商会';
  }

  private leave({ target }: ClickEvent) {
    // The rank is read at the click, not at the last draw. The callback below uses the same value,
    // so the request matches the question that was asked, even if the rank changes while the
    // dialog is open.
    const isPresident = GuildProxy.re.powerType === net.CmdMemberType.PRESIDENT;
    const question = isPresident ? GuildConst.CHAIRMAN_EXIT_GUILD_TIP : GuildConst.OTHER_EXIT_GUILD_TIP;
    const rest = `离开后${REJOIN_HOURS}小时内不能加入别的商会<br/>`;
    UIHelper.showConfirmView(rest + StringUtil.format(question, `${LEAVE_LOSS}%`), () => {
      BeMgr.it.bindCode(target, CmdCode.GuildExit);
      // The flag is false for a president, whose button dissolves the guild, and true for a member
      // who merely leaves.
      GuildProxy.re.sendGuildExitReqMsg(!isPresident);
    });
  }
}
