/*
 * Keeps the rankings that were last received and turns them into rows for a list. `hold` replaces
 * all four lists and the player's own rank in one go, `getRankVO` looks up a single place, and
 * `getRows` walks a whole list through `getRankVO` and `rowOf`. Nothing here asks the server, so
 * before `hold` and after `clear` the lists are empty and `personalRank` is 0.
 */
import type { net } from '@gen/net';
import { MathUtil } from '@/data/MathUtil';
import { AccountManager } from '@/login/AccountManager';
import { InvestUtils } from './InvestUtils';

export enum EInvestRankType {
  InvestGuild = 'InvestGuild',
  InvestLastGuild = 'InvestLastGuild',
  InvestPersonal = 'InvestPersonal',
  InvestLastPersonal = 'InvestLastPersonal',
}
const { InvestGuild, InvestLastGuild, InvestPersonal, InvestLastPersonal } = EInvestRankType;

const isOfGuilds = (type: EInvestRankType) => type === InvestGuild || type === InvestLastGuild;

/** Who stands at a place: a player, or a guild with its president. */
interface InvestRankVO {
  /** The guild's. */
  name: string;
  master: net.ICmdInvestPlayer;
  score: number;
  serverName: string;
  iconSkin: string;
  iconSkin1: string;
}

/** A row of a list. Rank -1: not ranked. */
export interface InvestRankRowVO {
  playerId: number;
  name: string;
  groupStr: string;
  resStr: string;
  rank: number;
  iconSkin: string;
  iconSkin1: string;
  vipLevel: number;
}

/** The ranks of this season and of the last one, as they were asked for. */
export class InvestRankMgr {
  static readonly it = new InvestRankMgr();

  private ranks = new Map<EInvestRankType, readonly net.ICmdInvestRankEntry[]>();
  personalRank = 0;

  hold({ guild, lastGuild, personal, lastPersonal, personalRank }: net.CmdInvestRankRspMsg) {
    this.ranks = new Map([
      [InvestGuild, guild],
      [InvestLastGuild, lastGuild],
      [InvestPersonal, personal],
      [InvestLastPersonal, lastPersonal],
    ]);
    this.personalRank = personalRank;
  }

  clear() {
    this.ranks.clear();
    this.personalRank = 0;
  }

  getRankVO(type: EInvestRankType, place: number): InvestRankVO | undefined {
    // Places count from 1, the array from 0: place 1 reads index 0. A list that isn't held, a
    // place past the end or an entry without a master gives no VO.
    const entry = this.ranks.get(type)?.[place - 1];
    const master = entry?.master;
    return (
      master && {
        name: master.guildName!,
        master,
        score: entry.score!,
        serverName: AccountManager.ins().getLoginServer()?.name ?? '',
        iconSkin: InvestUtils.headSkin(master),
        iconSkin1: InvestUtils.frameSkin(master),
      }
    );
  }

  getRows(type: EInvestRankType): InvestRankRowVO[] {
    // The `!` relies on each entry having a master, because `rowOf` takes the VO apart at once.
    return (this.ranks.get(type) ?? []).map((_, i) => this.rowOf(type, this.getRankVO(type, i + 1)!, i + 1));
  }

  /**
   * In guild lists the guild's name leads and its president stands below; in personal lists the
   * player leads and his guild stands below.
   */
  private rowOf(type: EInvestRankType, { name, master, score, iconSkin, iconSkin1 }: InvestRankVO, rank: number) {
    const texts = isOfGuilds(type)
      ? { name, groupStr: `会长 ${master.playerName}` }
      : { name: master.playerName!, groupStr: name };
    const { playerId = 0, vipLevel = 0 } = master;
    return {
      ...texts,
      playerId: playerId!,
      vipLevel: vipLevel!,
      rank,
      iconSkin,
      iconSkin1,
      resStr: MathUtil.brief(score),
    };
  }
}
