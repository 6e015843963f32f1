/*
 * Shows the guild's skills as a list and draws it anew as a whole whenever something it depends on
 * has changed. Opening it asks the server for the skills; the reply goes into the proxy, and its
 * notification leads back here to draw. The dialog keeps no copy of the data, so each drawing
 * shows what the proxy holds at that moment.
 */
import { CmdCode, type net } from '@gen/net';
import { GuildTechnologyDialogUI } from '@gen/ui/guild/GuildTechnologyDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Notification } from '@/qj/facade/Notification';
import { GuildMediator } from './GuildMediator';
import { GuildProxy } from './GuildProxy';
import { GuildTechnologyShowVO } from './GuildTechnologyShowVO';

/** What the guild has learnt, for the shops and battles of all its people. */
export class GuildTechnologyDialog extends GuildMediator<GuildTechnologyDialogUI> {
  static readonly NAME = 'GuildTechnologyDialog';
  static readonly fnId = eOpenRefId.guildTechnology;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildTechnologyDialogUI());
  }

  override listNotificationInterests() {
    // More than the skills themselves counts: the guild's level and limits decide what is locked
    // or at its end, and the player's items decide whether he can pay.
    const { GuildInfo, GuildChangeBaseInfoBc, GuildSkillList, GuildSkillLevelUp, GuildSkillLevelUpBc, ItemBc } =
      CmdCode;
    return [GuildInfo, GuildChangeBaseInfoBc, GuildSkillList, GuildSkillLevelUp, GuildSkillLevelUpBc, ItemBc];
  }

  override handleNotification(notification: Notification) {
    // This name stands for the answer to the player's own step, so he reads the tip. The push
    // about a level-up has another name and just draws the list again.
    if (notification.getName() === CmdCode.GuildSkillLevelUp) {
      const { refId, level } = notification.getBody<net.CmdGuildSkillLevelUpRspMsg>().guildSkillInfo!;
      UIHelper.showTips(`“${GuildSkillRefMgr.it.getGuildSkillRefById(refId)!.name}”${level}级，大家都沾光`);
    }
    this.draw();
  }

  override onInitUI() {
    this.ui.viewContribution.dataSource = eCURRENCY_INITIAL_TYPE.GUILD_CONTRIBUTION;
  }

  override askServer() {
    GuildProxy.re.technology.sendGuildSkillListReqMsg();
  }

  override draw() {
    this.ui.list.array = GuildTechnologyShowVO.all();
  }
}
