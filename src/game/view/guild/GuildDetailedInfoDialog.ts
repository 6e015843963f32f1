/*
 * Shows one guild with its members and offers a chat with its president. The id, the power and
 * whether it was opened from the list come in as arguments; prepare fetches the rest and draw puts
 * it together. The notification of an application, or of its withdrawal, closes the dialog.
 */
import { CmdCode, net } from '@gen/net';
import { GuildDetailedInfoDialogUI } from '@gen/ui/guild/GuildDetailedInfoDialogUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildJoinHelper } from './GuildJoinHelper';
import { GuildListShowVO } from './GuildListShowVO';
import { GuildProxy } from './GuildProxy';

/** A guild and its people. Opened from the list, it also takes applications. */
export class GuildDetailedInfoDialog extends BaseMediator<
  GuildDetailedInfoDialogUI,
  [guildId: number, power: number, fromList: boolean]
> {
  static readonly NAME = 'GuildDetailedInfoDialog';
  static readonly fnId = eOpenRefId.guild;

  /**
   * Set by prepare, which has to finish before draw reads it.
   */
  private details!: net.CmdGuildDetailedInfoRspMsg;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildDetailedInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildApply, CmdCode.GuildCancelApply];
  }

  override handleNotification() {
    this.destroy();
  }

  override async prepare() {
    this.details = await GuildProxy.re.sendGuildDetailedInfoReqMsg(this.getArgs()[0]);
  }

  override draw() {
    const { ui } = this;
    const [guildId, power, fromList] = this.getArgs();
    const { baseInfo, memberInfos } = this.details;
    // Whether the player has applied comes from the proxy's appliedGuildIds, not from the fetched
    // details.
    const guild = new GuildListShowVO(baseInfo!, GuildProxy.re.appliedGuildIds.includes(guildId));
    ui.imgBadge.skin = guild.getBadgeSkin();
    ui.lbName.text = guild.getName();
    ui.lbPresident.text = `${Language.p52} ${baseInfo!.presidentName}`;
    ui.lbLevel.text = `${guild.getLevel()}级　编号 ${guildId}`;
    // The power is the caller's figure, taken from the arguments.
    ui.lbPower.text = `势力 ${MathUtil.brief(power)}`;
    ui.lbDeclaration.text = guild.getDeclaration();
    ui.lbCount.text = `会员 ${guild.getMemberCount()}/${guild.getMemberLimitCount()}`;
    // Lowest role type first, sorted in a copy, so the fetched details keep their order.
    ui.list.array = memberInfos.toSorted((a, b) => a.type - b.type);
    // Relies on the reply holding a president with his baseInfo; both the chat button and its
    // target depend on him.
    const president = memberInfos.find(({ type }) => type === net.CmdMemberType.PRESIDENT)!.baseInfo!;
    // Hidden from the president himself, who would otherwise open a chat with his own id.
    ui.btnChat.visible = president.playerId !== GlobalData.player.playerId;
    ui.btnChat.onClick(event =>
      GetWayMgr.it.pushMediatorOfId(eGetWayType.Chat, { playerId: president.playerId }, event),
    );
    // Needs both: a dialog opened from the list and a guild that takes applications.
    ui.btnApply.visible = fromList && guild.isCanApply();
    ui.btnApply.label = guild.getBtnLabel();
    ui.btnApply.onClick(event => GuildJoinHelper.apply(guild, event));
  }
}
