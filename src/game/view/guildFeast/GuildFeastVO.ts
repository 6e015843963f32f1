import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';

/** The feast of the player's guild. */
export class GuildFeastVO {
  constructor(readonly info: net.CmdGuildFeastInfo) {}

  get status() {
    return this.info.status;
  }

  /** Who would like to be the host. */
  getVoteInfos(): readonly net.CmdGuildFeastVoteInfo[] {
    return this.info.voteInfos;
  }

  get hasApplied() {
    return this.getVoteInfos().some(({ baseInfo }) => baseInfo!.playerId === GlobalData.player.playerId);
  }

  get isHost() {
    return this.info.host?.playerId === GlobalData.player.playerId;
  }
}
