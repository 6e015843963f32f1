/*
 * Shows the day's building: the reward boxes, the guild's experience, the number of builders, the
 * ways to build and the items to use. askServer requests guild and construct info, and the answers
 * are kept in GuildProxy and its construction. Each notification of interest makes draw read
 * everything again from there.
 */
import { CmdCode } from '@gen/net';
import { GuildBuildDialogUI } from '@gen/ui/guild/GuildBuildDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import type { Notification } from '@/qj/facade/Notification';
import { GuildBuildBoxShowVO } from './GuildBuildBoxShowVO';
import { GuildBuildMoneyShowVO } from './GuildBuildMoneyShowVO';
import { GuildConstructHistoryDialog } from './GuildConstructHistoryDialog';
import { GuildMainShowVO } from './GuildMainShowVO';
import { GuildMediator } from './GuildMediator';
import { GuildProxy } from './GuildProxy';
import type { Hammer } from './item/GuildBuildUseMoneyItem';

/**
 * Fixed rows for listItemUse; unlike the build list, they do not depend on server data.
 */
const HAMMERS: Hammer[] = [
  [200110, Language.p938, 'ui/guildBuild/commerce_title_05.png'],
  [200111, Language.p939, 'ui/guildBuild/commerce_title_06.png'],
];

/** The day's work for the guild, and the boxes that it fills. */
export class GuildBuildDialog extends GuildMediator<GuildBuildDialogUI> {
  static readonly NAME = 'GuildBuildDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildBuildDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.GuildInfo,
      CmdCode.GuildChangeBaseInfoBc,
      CmdCode.GuildConstructInfo,
      CmdCode.GuildConstruct,
      CmdCode.GuildConstructBoxReward,
      CmdCode.ItemBc,
      CmdCode.ItemUse,
    ];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    // Draws at once from what the proxy holds; the request below brings GuildInfo, which draws a
    // second time. GuildInfo must not ask again itself, or each answer would start the next
    // request.
    this.draw();
    // How many have built today comes with the guild.
    if (name === CmdCode.GuildConstruct || name === CmdCode.ItemUse) GuildProxy.re.sendGuildInfoReqMsg();
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.lbHistory, GuildConstructHistoryDialog);
    // GuildBuildMoneyShowVO measures its wait against the server time at each read, so the rows
    // are rendered anew every second: 5000 ms left reads as 4000 one second later.
    ui.timer.loop(1000, () => ui.listBuild.refresh());
  }

  override askServer() {
    GuildProxy.re.sendGuildInfoReqMsg();
    GuildProxy.re.construction.sendGuildConstructInfoReqMsg();
  }

  override draw() {
    const { ui } = this;
    const { guildInfoData, construction } = GuildProxy.re;
    // Without guild data nothing is drawn; a later notification tries again.
    if (!guildInfoData) return;
    ui.viewBoxItem.setData(GuildBuildBoxShowVO.current());
    ui.lbDaily.text = `今日商会经验 ${guildInfoData.dailyGuildExp}`;
    ui.lbProgress.text = `${guildInfoData.constructPeopleNum}`;
    ui.lbTotal.text = `/${new GuildMainShowVO(guildInfoData).limits.dailyGuildPeopleLimit}`;
    ui.listBuild.array = construction.guildBuildInfoData.map(info => new GuildBuildMoneyShowVO(info));
    ui.listItemUse.array = HAMMERS;
  }
}
