import { CmdCode, type net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the people of a guild build, and what it earns them. */
export class GuildConstruction extends BaseProxy {
  guildBuildInfoData: readonly net.CmdGuildConstructInfo[] = [];
  guildBoxReceiveRefIds: readonly number[] = [];
  guildConstructHistoryData: readonly net.CmdGuildConstructHistory[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.GuildConstructInfo, fn: (reply: net.CmdGuildConstructInfoRspMsg) => this.hold(reply) };
  }

  async sendGuildConstructInfoReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildConstructInfo);
    this.hold(reply);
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

  sendGuildConstructTips(playerId: number, guildId: number) {
    return NetClient.it.sendAndNotify(CmdCode.GuildConstructTips, { playerId, guildId });
  }

  private hold({ boxRefIds, constructInfos }: net.CmdGuildConstructInfoRspMsg) {
    this.guildBoxReceiveRefIds = boxRefIds;
    this.guildBuildInfoData = constructInfos;
  }
}
