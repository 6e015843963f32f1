import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy, type InitReqFn } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { skillAttrs } from './guildSkills';

/** What the people of a guild do together: they build and learn. */
export abstract class GuildWork extends BaseProxy {
  guildBuildInfoData: readonly net.CmdGuildConstructInfo[] = [];
  guildBoxReceiveRefIds: readonly number[] = [];
  guildConstructHistoryData: readonly net.CmdGuildConstructHistory[] = [];
  /** What the guild knows; nothing while the player is in none. */
  guildTechnologyInfoData: readonly net.CmdGuildSkillInfo[] = [];

  override onRegister() {
    FightUtil.addSource('商会科技', () => skillAttrs(this.guildTechnologyInfoData));
    NetClient.it.on(CmdCode.GuildSkillLevelUpBc, this, push => {
      this.learn(push.guildSkillInfo!);
      this.sendNotification(CmdCode.GuildSkillLevelUpBc, push);
    });
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      { cmdCode: CmdCode.GuildConstructInfo, fn: (reply: net.CmdGuildConstructInfoRspMsg) => this.holdBuilding(reply) },
      { cmdCode: CmdCode.GuildSkillList, fn: (reply: net.CmdGuildSkillListRspMsg) => this.know(reply.guildSkillInfos) },
    ];
  }

  override clear() {
    this.know([]);
  }

  async sendGuildConstructInfoReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildConstructInfo);
    this.holdBuilding(reply);
    this.sendNotification(CmdCode.GuildConstructInfo, reply);
    return reply;
  }

  async sendGuildConstructReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildConstruct, { refId });
    const news = reply.constructInf!;
    this.guildBuildInfoData = this.guildBuildInfoData.map(info => (info.refId === refId ? news : info));
    this.sendNotification(CmdCode.GuildConstruct, reply);
    return reply;
  }

  async sendGuildConstructBoxRewardReqMsg(boxRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildConstructBoxReward, { boxRefId });
    this.guildBoxReceiveRefIds = [...this.guildBoxReceiveRefIds, reply.boxRefId];
    this.sendNotification(CmdCode.GuildConstructBoxReward, reply);
    return reply;
  }

  async sendGuildConstructHistory() {
    const reply = await NetClient.it.send(CmdCode.GuildConstructHistory);
    this.guildConstructHistoryData = reply.histories;
    this.sendNotification(CmdCode.GuildConstructHistory, reply);
    return reply;
  }

  async sendGuildConstructTips(playerId: number, guildId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildConstructTips, { playerId, guildId });
    this.sendNotification(CmdCode.GuildConstructTips, reply);
    return reply;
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
    const reply = await NetClient.it.sendOnce(CmdCode.GuildSkillLevelUp, { refId });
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
    this.sendNotification(NotifyName.FIGHT_ATTR_CHANGE);
  }

  private holdBuilding({ boxRefIds, constructInfos }: net.CmdGuildConstructInfoRspMsg) {
    this.guildBoxReceiveRefIds = boxRefIds;
    this.guildBuildInfoData = constructInfos;
  }
}
