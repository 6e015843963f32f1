/*
 * Keeps what the dialogs show of the guild's building: the ways to build, the boxes already taken
 * and the members' history. Requests go out through NetClient, and their reply handlers put new
 * arrays into the fields.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, DailyReqFn } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** What the people of a guild build, and what it earns them. */
export class GuildConstruction extends BaseProxy {
  guildBuildInfoData: readonly net.CmdGuildConstructInfo[] = [];
  guildBoxReceiveRefIds: readonly number[] = [];
  guildConstructHistoryData: readonly net.CmdGuildConstructHistory[] = [];

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.GuildConstructInfo, reply => this.hold(reply));
  }

  sendGuildConstructInfoReqMsg() {
    return NetClient.it.ask(CmdCode.GuildConstructInfo, {}, reply => this.hold(reply));
  }

  sendGuildConstructReqMsg(refId: number) {
    return NetClient.it.askOnce(CmdCode.GuildConstruct, { refId }, reply => {
      const news = reply.constructInf!;
      // Swaps the entry with the same refId for the one in the reply. If none matches, the
      // contents stay as they were.
      this.guildBuildInfoData = this.guildBuildInfoData.map(info => (info.refId === refId ? news : info));
    });
  }

  sendGuildConstructBoxRewardReqMsg(boxRefId: number) {
    return NetClient.it.askOnce(CmdCode.GuildConstructBoxReward, { boxRefId }, reply => {
      // A new array, so a GuildBuildBoxShowVO made earlier keeps the old ids; build another to see
      // the box as taken.
      this.guildBoxReceiveRefIds = [...this.guildBoxReceiveRefIds, reply.boxRefId];
    });
  }

  sendGuildConstructHistory() {
    return NetClient.it.ask(CmdCode.GuildConstructHistory, {}, reply => {
      this.guildConstructHistoryData = reply.histories;
    });
  }

  sendGuildConstructTips(playerId: number, guildId: number) {
    return NetClient.it.askOnce(CmdCode.GuildConstructTips, { playerId, guildId });
  }

  /**
   * Shared by the daily request and the one sent by hand, so both replace the same two fields
   * together.
   */
  private hold({ boxRefIds, constructInfos }: net.CmdGuildConstructInfoRspMsg) {
    this.guildBoxReceiveRefIds = boxRefIds;
    this.guildBuildInfoData = constructInfos;
  }
}
