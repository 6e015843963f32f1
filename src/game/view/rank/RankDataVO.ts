import { net } from '@gen/net';
import { serverName } from '@/game/view/common/serverName';
import { AccountManager } from '@/login/AccountManager';

const FIRST_AVATAR = 1;

/** One row of a ranking list. */
export class RankDataVO {
  constructor(
    readonly data: net.CmdRankDataInfo,
    private readonly type: net.CmdRankType,
    private readonly place: number,
  ) {}

  getType() {
    return this.type;
  }

  getRank() {
    return this.place;
  }

  getValue() {
    return this.data.playerScore;
  }

  getPlayerId() {
    return this.data.playerId;
  }

  /** Only rows of other towns name theirs. */
  getServerId() {
    return this.data.serverId || (AccountManager.ins().getLoginServer()?.id ?? 0);
  }

  getServerName() {
    return serverName(this.getServerId(), '');
  }

  getNickname() {
    return this.data.playerName;
  }

  getAvatarRefId() {
    const { avatar } = net.CmdPlayerPersonalityType;
    return this.data.playerPersonality.find(({ type }) => type === avatar)?.refId || FIRST_AVATAR;
  }

  getAvatarFrameRefId() {
    const { avatarFrame } = net.CmdPlayerPersonalityType;
    return this.data.playerPersonality.find(({ type }) => type === avatarFrame)?.refId || 0;
  }

  getVipLevel() {
    return this.data.vipLevel;
  }

  getIdentityRefId() {
    return this.data.identityRefId;
  }

  /** In the ranking of stars, which orders players by it. */
  getPopularityLevel() {
    return this.getValue();
  }

  /** Whatever else a feature tells of its rows. */
  getExtraInfo(): Record<string, unknown> {
    return JSON.parse(this.data.extInfo || '{}');
  }
}

/** The player's own entry; place -1 when he is not listed. */
export class MyRankDataVO {
  constructor(private readonly data?: net.CmdMyRankDataInfo | null) {}

  getRank() {
    return this.data?.myRank ?? -1;
  }

  myScore() {
    return this.data?.myScore ?? 0;
  }

  getRankDesc() {
    return this.getRank() > 0 ? String(this.getRank()) : '未上榜';
  }
}
