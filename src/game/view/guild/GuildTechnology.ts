import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { skillAttrs } from './guildSkills';

/** What the people of a guild learn together. */
export class GuildTechnology extends BaseProxy {
  /** Nothing while the player is in no guild. */
  guildTechnologyInfoData: readonly net.CmdGuildSkillInfo[] = [];

  override onRegister() {
    FightUtil.addSource('商会科技', () => skillAttrs(this.guildTechnologyInfoData));
    NetClient.it.on(CmdCode.GuildSkillLevelUpBc, this, push => {
      this.learn(push.guildSkillInfo!);
      this.sendNotification(CmdCode.GuildSkillLevelUpBc, push);
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.GuildSkillList,
      fn: (reply: net.CmdGuildSkillListRspMsg) => this.know(reply.guildSkillInfos),
    };
  }

  override clear() {
    this.know([]);
  }

  guildSkillIsOpen() {
    return { open: !!this.guildTechnologyInfoData.length && FuncOpenProxy.re.isOpen(eOpenRefId.guildTechnology) };
  }

  async sendGuildSkillListReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildSkillList);
    this.know(reply.guildSkillInfos);
    this.sendNotification(CmdCode.GuildSkillList, reply);
    return reply;
  }

  async sendGuildSkillLevelUpReqMsg(refId: number) {
    const { level } = this.guildTechnologyInfoData.find(skill => skill.refId === refId)!;
    const reply = await NetClient.it.sendOnce(CmdCode.GuildSkillLevelUp, { refId, level });
    this.learn(reply.guildSkillInfo!);
    this.sendNotification(CmdCode.GuildSkillLevelUp, reply);
    return reply;
  }

  private learn(news: net.CmdGuildSkillInfo) {
    this.know(this.guildTechnologyInfoData.map(skill => (skill.refId === news.refId ? news : skill)));
  }

  /** Talents are as strong as their guild has learnt to be. */
  private know(skills: readonly net.CmdGuildSkillInfo[]) {
    this.guildTechnologyInfoData = skills;
    FightUtil.changed();
  }
}
